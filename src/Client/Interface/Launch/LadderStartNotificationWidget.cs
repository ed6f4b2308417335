/*
 * Announces one ladder's start on a reusable card. Show fills the card, OnUpdate counts its time
 * down and OnClick opens the leaderboard; both of the latter report the ladder to the
 * LadderManager as notified, and Free gives the card back. They share Ladder, whose null marks a
 * card that LaunchNotificationsController may fill again.
 */
using Murvel.Client.Challenges;
using Murvel.Model.Challenges;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Says that a ladder has begun, until it is clicked or has been on the screen for a while.</summary>
public sealed class LadderStartNotificationWidget : HudPart
{
    /// <summary>Seconds on the screen, after which it needn't come again.</summary>
    private const float LifeTime = 30;

    [Authored] private LadderDivisionIconController _ladderIcon;
    [Authored] private Text _description;
    [Authored] private TimerCoroutineController _timer;
    [Authored] private Button _button;

    private float _timeLeft;

    /// <summary>None while the card is free.</summary>
    public LadderModel? Ladder { get; private set; }

    public void Show(LadderModel ladder)
    {
        (Ladder, _timeLeft) = (ladder, LifeTime);
        SetWanted(true);
        _ladderIcon.SetupView(ladder);
        _description.Term = ladder.ViewDescription.StartNotification.HeaderTerm;
        _timer.ShowUntil(ladder.State.EndTs, null);
    }

    protected override void OnInit()
    {
        Listen(_button, nameof(Button.Clicked), OnClick);
        Free();
    }

    protected override void OnDispose()
    {
        if (Ladder is not null)
            Free();
    }

    protected override void OnUpdate()
    {
        // Time stands still under a fullscreen dialog: a card seen for 12 of its 30 seconds still
        // has 18 when the dialog closes.
        if (Ladder is null || Manager.DialogsManager.GetFullscreenDialog() is not null)
            return;
        _timeLeft -= Stage.Time.Delta;
        if (_timeLeft <= 0)
            Manager.LadderManager.SetStartLadderNotified(Ladder);
        // Asked in each counted frame, not just when time is up, so the card also goes once the
        // manager needs no notice for another reason.
        if (!Manager.LadderManager.NeedStartNotify(Ladder.Id))
            Free();
    }

    private void OnClick()
    {
        // A click on a free card has no ladder to open.
        if (Ladder is not { } ladder)
            return;
        Manager.DialogsManager.ShowFullscreenDialog(new LeaderboardDialogContext(ladder.LadderViewId));
        Manager.LadderManager.SetStartLadderNotified(ladder);
        Free();
    }

    private void Free()
    {
        Ladder = null;
        SetWanted(false);
    }
}
