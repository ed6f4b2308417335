/*
 * Shows a remaining time in a label and counts it down to zero in a routine of its own. Both Setup
 * methods and ShowUntil end in SetupTimer, which stops an earlier run, writes the label and lets
 * Resume start CountDown. CountDown lowers _currentTimer, and Resume reads the same field, so
 * OnEnable can carry on a count that still has time left but whose routine is done.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The count-down of windows: an icon, a caption and the time that is left, which runs by itself.</summary>
public sealed class TimerCoroutineController : ControllerBase
{
    private const double Hour = 3600;

    [Authored] private Text? _textLabel;
    [Authored] private Text _timerValueLabel;
    [Authored] private Image? _icon;

    private Routine? _timerCoroutine;
    private double _currentTimer;
    private bool _isPaused;

    public Color DefaultColor { get; set; } = Color.White;

    public Color RedColor { get; set; } = Color.White;

    public Color GreenColor { get; set; } = Color.White;

    public void Setup(double timer, string? term, bool isPaused = false)
    {
        SetupTermText(term);
        SetupTimer(timer, isPaused);
    }

    /// <summary>
    /// The caption stays as it was; only the time changes.
    /// </summary>
    public void Setup(double timer, bool isPaused = false) => SetupTimer(timer, isPaused);

    /// <summary>None hides the caption.</summary>
    public void SetupTermText(string? term) => SetupLocalizedText(string.IsNullOrEmpty(term) ? null : term.ToLocalized());

    public void SetupLocalizedText(string? text)
    {
        _textLabel?.Owner.SetActive(!string.IsNullOrEmpty(text));
        _textLabel?.SetLocalizedText(text ?? "");
    }

    public void SetupTimer(double timer, bool isPaused = false)
    {
        // StopTimer clears _currentTimer and _isPaused, so it must run before they are set below.
        StopTimer();
        SetTimerValue(Math.Max(0, timer));
        // A time of zero or less shows zero and starts no routine.
        if (timer <= 0)
            return;
        (_currentTimer, _isPaused) = (timer, isPaused);
        Resume();
    }

    /// <param name="endTs">By the server's clock.</param>
    public void ShowUntil(double endTs, string? term)
    {
        SetupTermText(term);
        ShowUntil(endTs);
    }

    /// <summary>
    /// Turns an end into seconds left: an end of 1000 at 940 gives 60. Without a GameManager the
    /// end is subtracted from itself, which shows zero.
    /// </summary>
    public void ShowUntil(double endTs) => SetupTimer(endTs - (GameManager.Instance?.TsNow.Now ?? endTs));

    /// <summary>Shows a time without changing the count-down.</summary>
    public void SetTimerValue(double seconds) => _timerValueLabel.SetTimePeriod(seconds);

    /// <summary>The label keeps its text.</summary>
    public void StopTimer()
    {
        _timerCoroutine?.Stop();
        (_timerCoroutine, _currentTimer, _isPaused) = (null, 0, false);
    }

    public void Hide() => StopTimer();

    public void SetColor(Color color) => SetColor(color, color, color);

    public void SetColor(Color textColor, Color valueColor, Color iconColor)
    {
        _textLabel?.Color = textColor;
        _timerValueLabel.Color = valueColor;
        _icon?.Color = iconColor;
    }

    public void SetIcon(string spritePath) => _icon?.Sprite = Stage.Assets.GetSprite(spritePath);

    protected override void OnEnable() => Resume();

    private void Resume()
    {
        // Only one routine may run, because a second would take the same elapsed time off
        // _currentTimer again.
        if (_currentTimer > 0 && !_isPaused && _timerCoroutine is null or { IsDone: true })
            _timerCoroutine = Run(CountDown());
    }

    // Waits end at frames, a little late: counting them instead of the clock would drift.
    private IEnumerator CountDown()
    {
        while (_currentTimer > 0)
        {
            var before = Stage.Time.Now;
            // From 3650 the first wait is a minute; the roughly 3590 left are then counted second
            // by second.
            yield return Wait.Seconds(_currentTimer > Hour ? 60 : 1);
            _currentTimer = Math.Max(0, _currentTimer - (Stage.Time.Now - before));
            // The fraction stays in _currentTimer and only the label is rounded: 5 less a wait of
            // 1.02 leaves 3.98, shown as 4.
            SetTimerValue(Math.Round(_currentTimer));
        }
    }
}
