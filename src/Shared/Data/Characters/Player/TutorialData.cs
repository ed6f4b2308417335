/*
 * Remembers which tutorials, dialogs and hints a player has already been through, so that progress
 * survives between sessions. The flags start false, so a new record reads as nothing seen or done.
 * Nothing here ties one flag to another; the code that sets them has to keep their order.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class TutorialData
{
    [JsonName("production_skipped")] public bool ProductionSkipped;
    [JsonName("hard_tutorial_complete")] public bool HardTutorialComplete;
    /// <summary>
    /// Separate from HardTutorialComplete, so the state in which the tutorial is done but the map
    /// not yet entered can be told apart.
    /// </summary>
    [JsonName("global_map_entered_after_hard_tutorial")] public bool GlobalMapEnteredAfterHardTutorial;
    [JsonName("tutorial_offer_shown")] public bool TutorialOfferShown;
    /// <summary>
    /// The field is spelled differently from its JSON name; saves depend on the JSON name, so that
    /// is the one to keep.
    /// </summary>
    [JsonName("durability_tutorial_complete")] public bool DurablityTutorialComplete;
    [JsonName("storage_tutorial_complete")] public bool StorageTutorialComplete;
    [JsonName("building_added")] public bool BuildingAdded;
    [JsonName("build_tutorial_complete")] public bool BuildTutorialComplete;
    [JsonName("upgrade_building_dialog_visited")] public bool UpgradeBuildingDialogVisited;
    /// <summary>
    /// The JSON name ends in shown while the field ends in Show; search for both when tracing its
    /// use.
    /// </summary>
    [JsonName("heal_pet_dialog_shown")] public bool HealPetDialogShow;
    [JsonName("farming_field_dialog_shown")] public bool FarmingFieldDialogShown;
    [JsonName("farming_shed_dialog_shown")] public bool FarmingShedDialogShown;
    [JsonName("vip_trader_tutorial_complete")] public bool VIPTraderTutorialComplete;
    [JsonName("vip_quest_board_tutorial_complete")] public bool VIPQuestBoardTutorialComplete;
    [JsonName("vip_put_all_tutorial_complete")] public bool VIPPutAllTutorialComplete;
    [JsonName("vip_repair_all_tutorial_complete")] public bool VIPRepairAllTutorialComplete;
    [JsonName("vip_auto_boost_tutorial_complete")] public bool VIPAutoBoostTutorialComplete;

    /// <summary>The pet chosen at the start.</summary>
    [JsonName("initial_selected_pet_preset")] public string? InitialSelectedPetPreset;

    [JsonName("initial_selected_pet_video_watched")] public bool InitialSelectedPetVideoWatched;
    [JsonName("free_pet_hunger_tutorial_complete")] public bool FreePetHungerTutorialComplete;
    /// <summary>
    /// Records that the tutorial was triggered, which does not say that it was finished.
    /// </summary>
    [JsonName("heal_pet_tutorial_triggered")] public bool HealPetTutorialTriggered;
    [JsonName("pet_leveling_tutorial_triggered")] public bool PetLevelingTutorialTriggered;
    [JsonName("free_customization_notification_shown")] public bool FreeCustomizationNotificationShown;
    /// <summary>
    /// Holds counts per fight class instead of a flag, and is created with the record, so a new
    /// player has an empty table here.
    /// </summary>
    [JsonName("avatar_fight_class_tutorial")] public AvatarFightClassTutorialData AvatarFightClassTutorial = new();
}
