/*
 * Explains one ISpiritCaveLadderNotify and acts on the player's choice. Show stores the notice,
 * OnShow picks the texts and the timer by its type, and the two buttons then work on the player's
 * cave model. Start goes on with the run in the way that suits the notice; finish cancels the
 * room.
 */
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>Says that a run won't count, and lets the player go on all the same.</summary>
[TypeKey<DialogController>("spirit_cave_ladder_notify")]
public sealed class SpiritCaveLadderNotifyDialog : ModalDialogController
{
    private const string NotStarted = "ui_canyon_altar_no_start_title";
    private const string Ended = "ui_ladder_comp_ended_title";
    private const string StartsIn = "ui_ladder_canyon_start_time";

    [Authored] private Text _title;
    [Authored] private Text _body;
    [Authored] private TimerCoroutineController _timer;
    [Authored] private Button _startButton;
    [Authored] private Button _finishButton;

    /// <summary>
    /// OnHide doesn't clear it, because OnStartClick still reads it after calling Hide.
    /// </summary>
    private ISpiritCaveLadderNotify? _notify;

    private SpiritCaveModel Cave => _manager.RunningPlayer.SpiritCaveModel;

    public void Show(ISpiritCaveLadderNotify notify)
    {
        // Must be set before the dialog is shown, since OnShow chooses everything by it.
        _notify = notify;
        Show();
    }

    protected override void OnInit()
    {
        Listen(_startButton, nameof(Button.Clicked), OnStartClick);
        Listen(_finishButton, nameof(Button.Clicked), OnFinishClick);
    }

    /// <summary>
    /// The order of the cases matters: a finished ladder with a new one active has to be matched
    /// before the general finished case, which counts down to the next start. An unmatched notice
    /// keeps the texts already there.
    /// </summary>
    protected override void OnShow()
    {
        (_title.Term, _body.Term, var until, var timerTerm) = _notify switch
        {
            LadderFinishedNotify { IsNewLadderActive: true } => (Ended, "ui_canyon_leaderboard_not_active_button_tip_text", 0, null),
            LadderFinishedNotify over => (Ended, "ui_canyon_altar_no_start_label", over.StartTs, StartsIn),
            LadderNotStartedHubNotify hub => (NotStarted, "ui_canyon_altar_no_start_text", hub.StartTs, StartsIn),
            LadderNotStartedRoomNotify room => (NotStarted, "ui_canyon_altar_no_start_text", room.StartTs, StartsIn),
            LadderStartedButNeedRestartSpiritCaveNotify late =>
                (NotStarted, "ui_canyon_altar_start_text", late.EndTs, "ui_ladder_canyon_expire_time"),
            _ => (_title.Term, _body.Term, 0d, (string?)null),
        };
        // A case without a timer term has no moment to wait for and passes 0, so the timer is
        // hidden.
        _timer.Owner.SetActive(timerTerm is not null);
        _timer.ShowUntil(until, timerTerm);
        // Ending the run is offered only when the season has begun meanwhile, as a fresh run could
        // then count.
        _finishButton.Owner.SetActive(_notify is LadderStartedButNeedRestartSpiritCaveNotify);
    }

    protected override void OnHide() => _timer.StopTimer();

    private void OnStartClick()
    {
        // The hub notice carries no room number and gives null; it is handled by its own branch
        // below.
        int? room = _notify switch
        {
            LadderNotStartedRoomNotify notify => notify.RoomNumber,
            LadderStartedButNeedRestartSpiritCaveNotify notify => notify.RoomNumber,
            LadderFinishedNotify notify => notify.RoomNumber,
            _ => null,
        };
        Hide();
        // From the hub the cave itself is activated. For a room, the altar is checked at the time
        // of the click, so if it isn't active for that number the dialog just closes.
        if (_notify is LadderNotStartedHubNotify)
            Cave.Activate();
        else if (room is { } number && Cave.CheckAltarActive(number))
            Cave.ActivateAltar();
    }

    private void OnFinishClick()
    {
        Hide();
        Cave.CancelRoom();
    }
}
