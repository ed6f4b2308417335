/*
 * Gives the interface's sounds fixed string ids under names that calling code can use in place of
 * the raw text. It holds no state and plays nothing: a caller picks a constant and hands it to
 * whatever plays sounds. The ids follow several patterns, and some differ in wording from the
 * constant that holds them, so an id can't be worked out from its constant's name. Those of the
 * spirit cave sit in a nested class.
 */
namespace Murvel.Client.Interface;

/// <summary>The ids of the interface's sounds.</summary>
public static class UiSounds
{
    /// <summary>
    /// As with the other constants here, the compiler copies the text into the code that uses it,
    /// so an assembly built against an old value keeps that value until it is rebuilt.
    /// </summary>
    public const string Ding = "mur_sounds_interface_buy";
    public const string Click = "sounds_interface_main_click";
    public const string Drag = "sounds_interface_drag";
    public const string Drop = "sounds_interface_drop";
    public const string TakeLoot = "sounds_other_take_loot";
    public const string ConversationStart = "brk_conversation_start";
    public const string ConversationEnd = "brk_conversation_end";
    public const string ConversationSkip = "brk_conversation_skip";
    public const string SwitchTools = "sounds_interface_switch_tools";
    public const string OpenPlan = "sounds_builder_open_plan";
    public const string Finish28Day = "brk_finish28day";
    public const string ItemToStorage = "brk_item_to_storage";
    public const string CraftSuccess = "sounds_character_craft_success";
    public const string DynamiteUse = "brk_dynamite_use";
    public const string StartEvent = "sounds_interface_start_event";
    public const string LevelUp = "sounds_character_level_up";
    public const string RouletteWon = "brk2_roulette_won";
    public const string RouletteSpin = "brk2_roulette_spin";
    public const string ToolBreak = "sounds_tools_break";
    /// <summary>
    /// The name tells the occasion and the id tells the sound: running out of fuel uses the stop
    /// sound that pairs with the start sound below.
    /// </summary>
    public const string RideNoFuel = "sounds_other_chopper_stop";
    public const string RideStart = "sounds_other_chopper_start";
    public const string ModalDialogOpen = "sounds_interface_modal_dialog_window";
    public const string DialogOpen = "sounds_interface_dialog_window";
    public const string DialogClose = "sounds_interface_dialog_window_close";
    public const string ZoomComplete = "sounds_interface_map_zoom";
    public const string TapLandmark = "sounds_interface_map_tap_in";
    public const string GachaScroll = "brk2_gacha_scroll";
    public const string Drink = "sounds_character_drink";
    public const string ConfirmClick = "sounds_interface_confirm_click";
    public const string CancelClick = "sounds_interface_cancel_click";
    public const string PetReplace = "sounds_interface_pet_replace";
    public const string CraftRecipeClick = "sounds_interface_craft_recipe_click";
    public const string InactiveButtonClick = "sounds_interface_inactive_button_click";
    public const string LockedCellClick = "sounds_interface_locked_cell_click";
    public const string InventoryCellSelect = "sounds_interface_inventory_cell_select";
    public const string RemoveButtonClick = "sounds_interface_remove_click";

    /// <summary>
    /// Callers write the class name too, as in UiSounds.SpiritCave.AbilityAppear, which keeps these
    /// apart from the general sounds.
    /// </summary>
    public static class SpiritCave
    {
        public const string AbilityAppear = "spirit_cave_ability_appear";
        /// <summary>
        /// The constant has a plural where the id has a singular, so search for both when tracing
        /// it.
        /// </summary>
        public const string AbilitiesMerge = "spirit_cave_ability_merge";
        public const string AbilityAppearEpic = "spirit_cave_ability_appear_epic";
        public const string AbilityAppearInStatusBar = "spirit_cave_ability_appear_in_status_bar";
    }
}
