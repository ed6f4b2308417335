/*
 * Splits the seconds it is handed into four fields of at least two digits, and sets off the
 * animator, if there is one, at each update.
 */
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Counts down days, hours, minutes and seconds in a field each.</summary>
public sealed class FancyTimerController : CountdownView
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    [Authored] private Text _textDays;
    [Authored] private Text _textHours;
    [Authored] private Text _textMinutes;
    [Authored] private Text _textSeconds;
    [Authored] private UiAnimator? _animator;

    protected override void UpdateVisual(int seconds)
    {
        // For 93784 the fields read 01, 02, 03 and 04: each remainder takes off the larger units
        // before the division.
        _textDays.Value = $"{seconds / Day:00}";
        _textHours.Value = $"{seconds % Day / Hour:00}";
        _textMinutes.Value = $"{seconds % Hour / Minute:00}";
        _textSeconds.Value = $"{seconds % Minute:00}";
        _animator?.SetTrigger("Normal");
    }
}
