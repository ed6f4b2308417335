/*
 * Keeps the tutorial's flags in the TutorialData it is given and decides when the hard tutorial
 * ends. TryFinishHardTutorial is the step that announces the end, reached by SkipTutorial or on
 * entering a location near home; HardTutorialComplete guards it against a second run.
 * UpdateOnEnterGlobalMap builds on that same flag, and PreventJustInTimeContextTutorials sets it
 * along with the hints' flags.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <summary>The tutorial's memory. The tutorial itself is scripted by quests and behaviour trees.</summary>
public sealed partial class TutorialModel(TutorialData data, World world)
{
    private const int FirstInvasionLevel = 20;

    /// <summary>Raised once in the life of a save.</summary>
    public event Action? OnHardTutorialFinish;

    public TutorialDescription Description { get; } = world.References.Tutorial;

    public TutorialUiModel TutorialUi { get; } = new();

    public bool ProductionSkipped { get => data.ProductionSkipped; set => data.ProductionSkipped = value; }

    public bool BuildingAdded { get => data.BuildingAdded; set => data.BuildingAdded = value; }

    public bool TutorialOfferShown { get => data.TutorialOfferShown; set => data.TutorialOfferShown = value; }

    /// <summary>
    /// Setting this to true by hand skips the event and the analytics of TryFinishHardTutorial,
    /// which then returns early on later calls.
    /// </summary>
    public bool HardTutorialComplete { get => data.HardTutorialComplete; set => data.HardTutorialComplete = value; }

    public bool GlobalMapEnteredAfterHardTutorial
    {
        get => data.GlobalMapEnteredAfterHardTutorial;
        set => data.GlobalMapEnteredAfterHardTutorial = value;
    }

    public bool UpgradeBuildingDialogVisited { get => data.UpgradeBuildingDialogVisited; set => data.UpgradeBuildingDialogVisited = value; }

    public bool HealPetDialogShow { get => data.HealPetDialogShow; set => data.HealPetDialogShow = value; }

    public bool InitialSelectedPetVideoWatched
    {
        get => data.InitialSelectedPetVideoWatched;
        set => data.InitialSelectedPetVideoWatched = value;
    }

    public bool FreeCustomizationNotificationShown
    {
        get => data.FreeCustomizationNotificationShown;
        set => data.FreeCustomizationNotificationShown = value;
    }

    public bool HealPetTutorialTriggered => data.HealPetTutorialTriggered;

    public string? InitialSelectedPetPreset => data.InitialSelectedPetPreset;

    private bool IsEnabled => world.Providers.Tutorial.CheckTutorialEnabled(false);

    public void SkipTutorial(bool isOnCreation)
    {
        world.Providers.Analytics.SendTutorialSkip();
        // Must come before PreventJustInTimeContextTutorials, which sets HardTutorialComplete
        // itself; in the other order this call would return early and the finish event would never
        // be raised.
        TryFinishHardTutorial(isSkip: true);
        if (!isOnCreation)
            world.QuestSystem.ResetTutorialQuests();
        PreventJustInTimeContextTutorials();
    }

    public void TryFinishHardTutorial(bool isSkip)
    {
        if (data.HardTutorialComplete)
            return;

        // Set before the event, so that handlers already see the tutorial as complete and a nested
        // call returns at once.
        data.HardTutorialComplete = true;
        OnHardTutorialFinish?.Invoke();
        world.Providers.Analytics.SendHardTutorialFinish(isSkip);
    }

    /// <summary>
    /// Entering the map before the hard tutorial is complete leaves the flag as it was; once true,
    /// it stays true here.
    /// </summary>
    public void UpdateOnEnterGlobalMap() => data.GlobalMapEnteredAfterHardTutorial |= data.HardTutorialComplete;

    /// <summary>Marks every hint that would appear at a first encounter as seen.</summary>
    public void PreventJustInTimeContextTutorials()
    {
        // Writes the data directly and raises no event, so a caller that needs the finish
        // announced has to call TryFinishHardTutorial first.
        data.ProductionSkipped = data.HardTutorialComplete = data.GlobalMapEnteredAfterHardTutorial = data.TutorialOfferShown = true;
        data.DurablityTutorialComplete = data.StorageTutorialComplete = data.BuildingAdded = data.BuildTutorialComplete = true;
        data.UpgradeBuildingDialogVisited = data.HealPetDialogShow = data.FarmingFieldDialogShown = data.FarmingShedDialogShown = true;
        data.VIPTraderTutorialComplete = data.VIPQuestBoardTutorialComplete = data.VIPPutAllTutorialComplete = true;
        data.VIPRepairAllTutorialComplete = data.VIPAutoBoostTutorialComplete = data.HealPetTutorialTriggered = true;
    }

    /// <summary>The first choice stays.</summary>
    public void SetInitialSelectedPetPreset(string presetId)
    {
        if (string.IsNullOrEmpty(data.InitialSelectedPetPreset))
            data.InitialSelectedPetPreset = presetId;
    }

    /// <summary>
    /// While the tutorial is enabled, level 19 still holds invasions back and level 20 doesn't;
    /// when it is disabled, the level plays no part.
    /// </summary>
    public bool CheckTutorialInvasionDisabled() => IsEnabled && world.Player.BattlepassLevel < FirstInvasionLevel;
}
