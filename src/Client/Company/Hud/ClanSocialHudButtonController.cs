/*
 * Provides two clan buttons for the HUD. The first follows requirements looked up by id: one
 * decides whether it is wanted, another whether it is drawn in full and may open the dialog. Its
 * events all lead to UpdateState, while a click checks again for itself. The second depends only
 * on whether the location is the player's own clan base.
 */
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Opens the clan's window; its badge counts the news from the clan.</summary>
public sealed class ClanSocialHudButtonController : HudButtonController
{
    [Authored] private Image _icon;

    private IClanManager Clans => Manager.ClanManager;

    private ClanHudDescription Rules => References.ClanSystemDescription.HudDescription;

    private bool CanInteract => Check(Rules.GlobalMapButtonInteractRequirement);

    protected override void Subscribe()
    {
        var notices = Clans.NotificationController;
        Listen(notices, nameof(notices.OnNotificationAdded), (IGameNotification _) => UpdateState());
        Listen(notices, nameof(notices.OnNotificationRemoved), (IGameNotification _) => UpdateState());
        // Requirements are checked only when asked, so a new level or a finished quest has to
        // trigger the check again.
        Listen(Hero, nameof(CharacterModel.OnLevelChanged), (int _, int _) => UpdateState());
        Listen(World.QuestSystem, nameof(QuestSystem.OnQuestCompleted), (Quest _) => UpdateState());
    }

    protected override void UpdateState()
    {
        SetWanted(Check(Rules.GlobalMapShowRequirement));
        SetCount(Clans.NotificationController.Count);
        // Half transparent, yet a click is still handled: it then explains the refusal.
        _icon.SetAlpha(CanInteract ? 1 : 0.5f);
    }

    protected override DialogContext CreateDialogContext() => new ClanDialogContext();

    protected override void OnButtonClick()
    {
        // The requirement comes before the client version, so when both stand in the way the
        // player reads the requirement's term. Null means that the dialog may open.
        var refusal = !CanInteract ? Rules.InteractRestrictedTerm
            : Clans.SystemState == ClanSystemState.WrongClientVersion ? "ui_clan_pvp_wrong_version"
            : null;
        if (refusal is null)
            base.OnButtonClick();
        else
            Manager.UiManager.NotifyManager.ShowBad(refusal.ToLocalized(), this.NoticePlace());
    }

    private bool Check(string requirementId) => References.Requirements[requirementId].Requirement.Check(Player, World);
}

/// <summary>On the clan's own grounds: opens the list of its buildings.</summary>
public sealed class ClanBuildingsHudButtonController : HudButtonController
{
    protected override void UpdateState() => SetWanted(Battle.Location.IsMyClanBase);

    protected override DialogContext CreateDialogContext() => new DialogContext(ClanBuildingsListDialogController.Id);
}
