/*
 * Carries out on the container's parts what BattleUiController has decided. Init and Dispose run
 * InitParts and DisposeParts, and SetState goes through ShowMode to the methods that show or hide
 * a single mode. UpdateUiVisibility runs ShowParts and then, by way of SetInteractible,
 * SetPartsInteractible; both combine their argument with the switches in _tutorial. A lasting
 * condition for a part belongs in those two, as a value set elsewhere is overwritten at the next
 * update.
 */
using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Interface;

namespace Murvel.Client.Places;

/// <content>The parts of the HUD, in their order.</content>
public sealed partial class BattleUiController
{
    /// <summary>What the last level of the player or the nexus has brought, while it is told. Signs keep clear of it.</summary>
    public LevelUpPanelController? LevelUpPanel { get; set; }

    /// <param name="text">Translated already.</param>
    /// <param name="limited">It is left out while the same notice is still fresh.</param>
    public void ShowHudNotify(string text, BattleUiNotifyHudType type, string sprite = "", bool limited = false) =>
        Container.MainUiController.Container.NotifyHud.Notify(text, type, sprite, limited);

    public void ShowDamageVignette() => Container.DamageVignet.Show();

    public void ResetDpadState() => Container.DpadController.SetEnabled(IsInteractible);

    /// <summary>
    /// Leaves no more of the HUD than every lesson does, until the trees of the quests begin and tell what of it is still to come.
    /// A chapter that has ended is told of meanwhile.
    /// </summary>
    public void AwaitTutorial()
    {
        // Switches not named here, such as Dpad and BattlepassWidget, keep their default values.
        SetTutorialEnabledUi(new TutorialUiSwitches(
            AttackButton: false, QuickButtons: false, EnemyHealth: false, PlayerHealth: false, InventoryButton: false, OtherUi: false, Shop: false,
            Builder: false, Murdice: false, Murvel: false, Vault: false, CodexWidget: false, WorkshopWidget: false));
        Container.MainUiController.Container.CompleteChapterWidget.SetAllowed(true);
    }

    /// <summary>Leaves a mode or a conversation, which isn't over then.</summary>
    /// <returns>False when there was neither.</returns>
    public bool HandleBack()
    {
        // A replay is ended through its own controller, not by setting the state here. A
        // conversation is reached only in the Default mode, so one step back leaves the mode and
        // the next one the conversation.
        if (State == BattleUiState.Replay)
            _battleController.ReplayController.SkipReplay();
        else if (State != BattleUiState.Default)
            SetState(BattleUiState.Default);
        else if (Container.ConversationController.IsActive)
            Container.ConversationController.Hide(withDelay: false);
        else
            return Container.MainUiController.Container.EmotionsController.CloseWheel();
        // The last branch has returned already, with the emotion wheel's own answer.
        return true;
    }

    /// <summary>
    /// Runs before _isInited is set, so a part that asks for a visibility update meanwhile changes
    /// nothing; Init makes one update for all of them afterwards. CharacterMarkers is missing here
    /// because InitManagers has seen to it.
    /// </summary>
    private void InitParts(GameManager manager, BattleController battle)
    {
        Container.MainUiController.Init(manager, battle);

        Container.BuilderUi.Init(manager, battle);
        Container.BuildButtons.Init(manager, battle);
        Container.DefenceOverviewUi.Init(manager, battle);
        // Let go by EndListening in Dispose, just before the parts are disposed of.
        Listen(Container.DefenceOverviewUi, nameof(DefenceOverviewUiController.OnDefenceSlotSelected), battle.DefenceOverviewController.OnDefenceSlotSelected);
        Container.ReplayUi.Init(manager, battle);
        Container.BuilderPointer.Init(battle);
        Container.PinnedTask.Init(manager);

        Container.DpadController.Init(manager, battle);
        Container.BattleNotificationController.Init(manager, battle);
        Container.DeathScreenController.Init(manager, battle);

        Container.NpcFollowPointer.Init(battle);

        Container.RepairNotify.Init(manager, battle);

        // Gets the whole container at a point where the parts above are initialised, but the
        // conversation, cutscene, catching and craft timer parts below are not.
        Container.TutorialUi.Init(manager, battle, Container);

        Container.ConversationController.Init(manager, battle);
        Container.SkipCutsceneController.Init(manager);

        Container.CatchProcessWidget.Init(manager, battle);

        Container.CraftTimers.Init(manager, battle);
    }

    /// <summary>
    /// Dispose comes here only after a finished Init. It has cleared _isInited by then, so a part
    /// that changes locks or visibility while it closes doesn't touch the others.
    /// </summary>
    private void DisposeParts()
    {
        Container.BuilderUi.Dispose();
        Container.BuildButtons.Dispose();
        Container.PinnedTask.Dispose();
        Container.DefenceOverviewUi.Dispose();
        Container.ReplayUi.Dispose();
        Container.RepairNotify.Dispose();
        Container.CraftTimers.Dispose();

        Container.DpadController.Dispose();
        Container.MainUiController.Dispose();
        Container.BattleNotificationController.Dispose();
        Container.DeathScreenController.Dispose();
        Container.ConversationController.Dispose();
        Container.SkipCutsceneController.Dispose();
        Container.CatchProcessWidget.Dispose();
        Container.TutorialUi.Dispose();
        Container.CharacterMarkers.Dispose();
    }

    /// <summary>
    /// SetState calls this before it changes State on leaving and after it on entering, so State is
    /// Builder both times and only the argument tells which it is.
    /// </summary>
    private void ShowBuilder(bool show)
    {
        if (show)
            Container.BuilderUi.Show();
        else
            Container.BuilderUi.Hide();
        _battleController.BuilderController.ChangeBuilderMode(show);
    }

    /// <summary>
    /// The list is shown after the view it belongs to and hidden before it, so it doesn't stand
    /// without the view.
    /// </summary>
    private void ShowDefenceOverview(bool show)
    {
        var (view, list) = (_battleController.DefenceOverviewController, Container.DefenceOverviewUi);
        if (show)
        {
            view.Show();
            list.Show();
        }
        else
        {
            list.Hide();
            view.Hide();
        }
    }

    /// <summary>
    /// The sound belongs to entering alone; leaving is silent here.
    /// </summary>
    private void ShowReplay(bool show)
    {
        if (show)
            _manager.SoundManager.PlaySound(UiSounds.OpenPlan);
        _battleController.ReplayController.SetActive(show);
        Container.ReplayUi.SetVisible(show);
    }

    /// <summary>
    /// Gets IsVisible, which is false under any lock or in a cutscene. Each tutorial switch can
    /// only take away from that, except for the pinned task, which goes by the mode.
    /// </summary>
    private void ShowParts(bool visible)
    {
        _battleController.BuilderController.SetUiVisible(visible && _tutorial.Builder);
        Container.CraftTimers.SetVisible(visible && _tutorial.Builder);

        // A false visible doesn't say whether a lock or a cutscene is the cause, so the markers
        // are told of the cutscene separately.
        Container.CharacterMarkers.SetVisible(visible, isCutscene: !_cutsceneEnabledUi);
        Container.MainUiController.SetVisible(visible, _tutorial.OtherUi);
        Container.CatchProcessWidget.SetVisible(visible);
        Container.DpadController.SetAllowed(visible && _tutorial.Dpad);
        // Either an attack under way or an invasion being prepared hides the tasks. The patterns
        // simply don't match on null, so a missing controller or invasion counts as no invasion.
        var isInvaded = _battleController is { InvasionController.AttackInProgress: true } or { Player.Invasion.IsPreparation: true };
        var showsTasks = visible && _tutorial.BattlepassWidget && !isInvaded;
        Container.MainUiController.Container.QuestBookHudWidget.SetVisible(showsTasks);
        Container.TaskPointers.SetVisible(showsTasks);
        // Builder mode holds the state's lock, so visible is false there and the quest widget is
        // hidden; this one is therefore tied to State instead.
        Container.PinnedTask.SetVisible(State == BattleUiState.Builder && _tutorial.BattlepassWidget && !isInvaded);
        Container.TutorialUi.SetVisible(visible);
    }

    /// <summary>
    /// The argument already accounts for locks, cutscenes and open dialogs. The d-pad also needs
    /// its tutorial switch, and ShowParts decides separately whether it is allowed at all.
    /// </summary>
    private void SetPartsInteractible(bool interactible)
    {
        Container.MainUiController.SetInteractible(interactible);
        Container.DpadController.SetEnabled(interactible && _tutorial.Dpad);
    }

    /// <summary>
    /// Called once _tutorial is stored and visibility updated, and only after Init.
    /// </summary>
    private void SwitchTutorialParts(TutorialUiSwitches allowed)
    {
        Container.MainUiController.SetTutorialEnabledUi(allowed);
    }
}
