/*
 * Shows the outcome of a finished canyon run. Show(context) stores the context and then opens the
 * window, and OnShow reads it back. The concrete type of the context decides which parts appear:
 * the wave emblem before qualification, the progress panel until the player is rated, the ranked
 * part after that. The game UI is locked while the window is up; OnHide releases the lock and
 * drops the context.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>The result of a run: how far it is from being ranked, that it now is, or its place.</summary>
[TypeKey<DialogController>(CanyonChallengeFinishDialog.Id)]
public sealed class CanyonChallengeFinishDialog : ModalDialogController
{
    public const string Id = "canyon_challenge_finish";

    private readonly UiLock _uiLock = new(Id);

    [Authored] private Text _title;
    [Authored] private Button _leaderboard;
    [Authored] private Text _score;
    [Authored] private Text _totalTime;
    [Authored] private SceneObject _beforeQualificationEmblemRoot;
    [Authored] private Text _beforeQualificationNumber;
    [Authored] private LadderDivisionIconController _divisionIcon;
    [Authored] private SceneObject _qualificationPanel;
    [Authored] private Text _qualificationScore;
    [Authored] private ProgressBar _qualificationBar;
    [Authored] private SceneObject _rankedRoot;
    [Authored] private LadderRecordView _ladderRecordView;
    [Authored] private LadderScrollHeaderPanelController _scrollHeader;

    private CanyonChallengeFinishDialogContext? _context;

    /// <summary>
    /// Puts a colon after the hours and a dot before the seconds, so 3725 gives 01:02.05. Hours are
    /// not wrapped into days.
    /// </summary>
    public static string FormattedTotalTime(int seconds) => $"{seconds / 3600:D2}:{seconds / 60 % 60:D2}.{seconds % 60:D2}";

    public void Show(CanyonChallengeFinishDialogContext context)
    {
        // Must be set before the window opens, because OnShow fills the view from this field.
        _context = context;
        Show();
    }

    protected override void OnInit()
    {
        _ladderRecordView.Init(_manager);
        Listen(_leaderboard, nameof(Button.Clicked), OnLeaderboardHandler);
    }

    protected override void OnShow()
    {
        if (_context is not { Ladder: var ladder } context)
            return;

        _title.Term = context.Title;
        _score.SetNumber(context.Score);
        _totalTime.Value = FormattedTotalTime(context.TotalTime);
        _beforeQualificationEmblemRoot.SetActive(context is BeforeQualificationContext);
        _beforeQualificationNumber.SetNumber((context as BeforeQualificationContext)?.NumberEmblem ?? 0);
        _divisionIcon.Owner.SetActive(context is not BeforeQualificationContext);
        _divisionIcon.SetupView(ladder);

        // A player who has just qualified sees this panel together with the division icon; a rated
        // one sees the ranked part instead.
        _qualificationPanel.SetActive(context is not RatingContext);
        // Capped at the threshold, so a score of 130 against 100 reads as 100 of 100.
        _qualificationScore.ShowFraction(Math.Min(context.Score, ladder.QualificationScore), ladder.QualificationScore);
        // The cast comes first because whole-number division would turn 50 of 200 into 0 instead
        // of 0.25. The floor of 1 keeps a threshold of zero from being a divisor.
        _qualificationBar.Value = (float)context.Score / Math.Max(1, ladder.QualificationScore);
        _rankedRoot.SetActive(context is RatingContext);
        _scrollHeader.Init(ladder);
        _ladderRecordView.ShowPlayer(ladder);
        _manager.SceneController?.UiController.LockUi(_uiLock);
    }

    protected override void OnHide()
    {
        _manager.SceneController?.UiController.UnlockUi(_uiLock);
        _context = null;
    }

    /// <summary>
    /// Empty, so a click beside the window does not run the base handling.
    /// </summary>
    protected override void OnBackgroundButtonClick()
    {
    }

    private void OnLeaderboardHandler()
    {
        // The ladder id is read before Hide, since OnHide clears the context.
        var context = new LeaderboardDialogContext(_context?.Ladder.LadderViewId);
        Hide();
        _manager.DialogsManager.ShowFullscreenDialog(context);
    }
}
