/*
 * Keeps the ladder button and its badge up to date. Subscribe ties ladder notices, ladder updates
 * and the hero's level to UpdateState, which works out both from scratch, so the events' arguments
 * can be dropped.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Support;
using Murvel.Model.Characters;

namespace Murvel.Client.Interface;

/// <summary>Opens the ladders; its badge counts their results and the seasons that have begun.</summary>
public sealed class LeaderboardHudButtonController : HudButtonController
{
    private AbstractLadderManager Ladders => Manager.LadderManager;

    protected override void Subscribe()
    {
        var notices = Ladders.NotificationController;
        Listen(notices, nameof(notices.OnNotificationAdded), (IGameNotification _) => UpdateState());
        Listen(notices, nameof(notices.OnNotificationRemoved), (IGameNotification _) => UpdateState());
        Listen(Ladders, nameof(Ladders.OnLaddersUpdated), UpdateState);
        Listen(Ladders, nameof(Ladders.OnLadderNotified), (string _) => UpdateState());
        Listen(Hero, nameof(CharacterModel.OnLevelChanged), (int _, int _) => UpdateState());
    }

    protected override void UpdateState()
    {
        SetWanted(Ladders.IsFeatureActive && !IsUnderAttack);
        var notices = Ladders.NotificationController;
        // Ladders that already have a notice under their id are left out, so that none counts
        // twice: 2 notices and 3 starting ladders, one of them with a notice, give 2 + 2 = 4.
        SetCount(notices.Count + Ladders.GetLaddersToNotifyStart().Count(ladder => !notices.HasNotification(ladder.Id)));
    }

    protected override DialogContext CreateDialogContext() => new LeaderboardDialogContext(null);
}
