using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Says that a ladder has begun, until it is clicked or has been on the screen for a while.</summary>
public sealed class LadderStartNotificationWidget : HudPart
{
    /// <summary>Seconds. A season brings two cards at once: that is time to read both, and they are gone before the first fight.</summary>
    private const float LifeTime = 12;

    /// <summary>Seconds on the screen after which it has been read, and needn't come again in the next scene.</summary>
    private const float ReadingTime = 3;

    [Authored] private Image _ladderIcon;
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
        _ladderIcon.SetSprite(ladder.DivisionViewDescription?.DivisionSpriteId is [_, ..] division ? division : "icon/trophy");
        _description.Term = ladder.ViewDescription.StartNotification.HeaderTerm;
        _timer.ShowUntil(ladder.State.EndTs, null);
    }

    /// <summary>Takes the card away early. One that has been read doesn't come back.</summary>
    public void Withdraw()
    {
        if (Ladder is null)
            return;
        if (LifeTime - _timeLeft >= ReadingTime)
            Manager.LadderManager.SetStartLadderNotified(Ladder);
        Free();
    }

    protected override void OnInit()
    {
        Listen(_button, nameof(Button.Clicked), OnClick);
        Free();
    }

    protected override void OnDispose() => Withdraw();

    protected override void OnUpdate()
    {
        if (Ladder is null || Manager.DialogsManager.HasDialogs)
            return;
        if ((_timeLeft -= Stage.Time.Delta) <= 0)
            Manager.LadderManager.SetStartLadderNotified(Ladder);
        if (!Manager.LadderManager.NeedStartNotify(Ladder.Id))
            Free();
    }

    private void OnClick()
    {
        if (Ladder is not { } ladder)
            return;
        Manager.LadderManager.SetStartLadderNotified(ladder);
        Free();
        Manager.DialogsManager.ShowFullscreenDialog(new LeaderboardDialogContext(ladder.LadderViewId));
    }

    private void Free()
    {
        Ladder = null;
        SetWanted(false);
    }
}
