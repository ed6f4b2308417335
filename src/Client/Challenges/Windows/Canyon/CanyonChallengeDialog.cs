/*
 * Shows the state of the canyon challenge and passes the player's choice on to CanyonRun. Show
 * with a context keeps it for OnShow; a plain Show has the factory build one. OnHide drops it, so
 * the next showing can't display old numbers. While the window is open it holds a lock on the
 * scene's interface.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>The altar of the arena: the run's score, the waves around the next one, and what the player can do about them.</summary>
[TypeKey<DialogController>(CanyonChallengeDialog.Id)]
public sealed class CanyonChallengeDialog : ModalDialogController
{
    public const string Id = "canyon_challenge";

    private readonly UiLock _uiLock = new(Id);

    [Authored] private Text _title;
    [Authored] private Text _hint;
    [Authored] private Text _scoreTitle;
    [Authored] private Text _currentScore;
    [Authored] private Text _needToQualificationScore;
    [Authored] private TimerCoroutineController _seasonEndTsTimer;
    [Authored] private Button _start;
    [Authored] private Button _stop;
    [Authored] private ButtonController _retryButton;
    [Authored] private Button _leaderboard;
    [Authored] private SceneObject _retryUnavailableText;

    /// <summary>The wave that was won last, the next one, and the one after it.</summary>
    [Authored] private WaveCardCanyonController[] _waveCards;

    private CanyonRun _run = null!;
    private CanyonChallengeDialogContext? _context;

    public void Show(CanyonChallengeDialogContext context)
    {
        _context = context;
        Show();
    }

    protected override void OnInit()
    {
        _run = new CanyonRun(_manager);
        // Start gets Hide as an argument and so decides itself when the window closes; the other
        // actions run after it has closed.
        Listen(_start, nameof(Button.Clicked), () => _run.Start(Hide));
        Listen(_stop, nameof(Button.Clicked), () => HideAnd(_run.Stop));
        Listen(_retryButton, nameof(ButtonController.Clicked), () => HideAnd(_run.Retry));
        Listen(_leaderboard, nameof(Button.Clicked), OnLeaderboardHandler);
    }

    protected override void OnShow()
    {
        // It comes back from the shop without one.
        if ((_context ??= CanyonChallengeDialogContextFactory.Create(_manager)) is not { } context)
            return;

        // Reaching the required score is enough: with 500 needed, 499 shows as "499/500" and 500
        // as "500" under the ranked title.
        var isQualified = context.CurrentScore >= context.RequiredToQualificationScore;
        _title.Term = context.Title;
        _scoreTitle.Term = isQualified ? "ui_arena_window_score_ranked" : "ui_arena_window_score_qualification";
        _currentScore.SetNumber(context.CurrentScore);
        _needToQualificationScore.Value = isQualified ? "" : $"/{context.RequiredToQualificationScore}";
        _seasonEndTsTimer.Setup(context.SeasonEndTs, "ui_arena_window_timer_end");
        ShowCards(context.Waves);
        ShowButtons(_manager.RunningPlayer.CanyonChallengeModel, _manager.RunningPlayer.Vips.Global.IsActive);
        _manager.SceneController?.UiController.LockUi(_uiLock);
    }

    protected override void OnHide()
    {
        _manager.SceneController?.UiController.UnlockUi(_uiLock);
        _context = null;
    }

    /// <summary>
    /// The override is empty, so a click on the background doesn't close the window.
    /// </summary>
    protected override void OnBackgroundButtonClick()
    {
    }

    private void ShowCards(List<WaveCardContext> waves)
    {
        // All are hidden first, because there can be fewer waves than cards. Before the first wave
        // the factory gives only waves 1 and 2, and the card at place 0 stays hidden.
        foreach (var card in _waveCards)
            card.Owner.SetActive(false);
        foreach (var wave in waves)
        {
            // The next wave and a failed one share the middle place; the factory gives only one of
            // them.
            var place = wave.Status switch { WaveCardStatusContext.PreviousWave => 0, WaveCardStatusContext.LockedWave => 2, _ => 1 };
            _waveCards[place].Show(wave, _manager.RunningWorld.References);
        }
    }

    private void ShowButtons(CanyonChallengeModel challenge, bool isVip)
    {
        // A run is lost once it was canceled after a wave and its rewards aren't calculated yet.
        // Start is then hidden, and either the retry button or the text that it is unavailable
        // takes its place.
        var isLost = challenge.IsAfterWave() && challenge.IsCanceled && !challenge.IsRewardsCalculated();
        var canRetry = isLost && challenge.IsRetryAllowed(isVip);
        _hint.SetTerm(challenge.GetHint(isVip));
        _stop.Owner.SetActive(challenge.IsAfterWave());
        _start.Owner.SetActive(!isLost);
        _retryButton.Owner.SetActive(canRetry);
        _retryUnavailableText.SetActive(isLost && !canRetry);
        if (!canRetry)
            return;

        var price = challenge.GetRetryPrice(isVip);
        // Counts the try that the button would begin: with no retry used and 3 allowed it reads "
        // (1/3)". It is added only if the retry has a price.
        var tries = $" ({challenge.RetryCount + 1}/{_manager.RunningWorld.References.CanyonChallengeDescription.RetryCount})";
        _retryButton.SetText("ui_arena_window_button_retry".ToLocalized() + (price is null ? "" : tries));
        _retryButton.SetPrice(price);
    }

    private void OnLeaderboardHandler()
    {
        // Built before HideAnd, because OnHide clears the context and the ladder's id would be
        // lost.
        var context = new LeaderboardDialogContext(_context?.LadderViewId);
        HideAnd(() => _manager.DialogsManager.ShowFullscreenDialog(context));
    }

    private void HideAnd(Action next)
    {
        Hide();
        next();
    }
}
