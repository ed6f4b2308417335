/*
 * Displays a time, an icon and an optional hint, but has no clock: the time moves on only when the
 * owner calls SetStatusTimer again. All three elements share one colour, which SetColor picks.
 */
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows a time that its owner keeps up to date, with a hint, in white or in red.</summary>
public sealed class MainTimerController : ControllerBase
{
    [Authored] private Image _timerIcon;
    [Authored] private Text _timerLabel;
    [Authored] private Text _timerHintLabel;
    [Authored] private Color _whiteTextColor = Color.White;

    /// <summary>
    /// Read only when SetColor runs, so a new value shows from the next call that asks for red.
    /// </summary>
    public Color RedTextColor { get; set; }

    public void SetStatusTimer(bool red, double timeLeft, string? timerHintTerm)
    {
        _timerLabel.SetTimePeriod(timeLeft);
        _timerHintLabel.Owner.SetActive(!string.IsNullOrEmpty(timerHintTerm));
        _timerHintLabel.Term = string.IsNullOrEmpty(timerHintTerm) ? null : timerHintTerm;
        SetColor(red);
    }

    public void SetColor(bool red) => _timerIcon.Color = _timerLabel.Color = _timerHintLabel.Color = red ? RedTextColor : _whiteTextColor;

    /// <summary>
    /// Empties the time and hides the hint, but leaves the icon and the colours as they are.
    /// </summary>
    public void ClearLabel()
    {
        _timerLabel.Value = "";
        _timerHintLabel.Owner.SetActive(false);
    }

    public void SetIcon(Sprite? sprite) => _timerIcon.Sprite = sprite;
}
