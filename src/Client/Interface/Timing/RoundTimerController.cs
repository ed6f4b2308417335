/*
 * Draws whatever its strategy reports: text, fill, warning colour and dimming. SetStrategy only
 * stores the strategy, so Show has to follow it to start the display. Show draws a paused strategy
 * once and otherwise runs a loop that asks again every second until Hide.
 */
using System.Collections;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A ring with a text in it, both of which a strategy supplies once a second.</summary>
public sealed class RoundTimerController : HudPart, ITooltipInfoProvider, ISelectHandler
{
    [Authored] private Text _textLabel;
    [Authored] private CanvasGroup _canvasGroup;
    [Authored] private Image _progressBar;
    [Authored] private Color _ringColor;
    [Authored] private Color _vipColor;
    [Authored] private Color _redColor;
    [Authored] private Color _defaultColor;

    private IRoundTimerStrategy? _timerStrategy;

    public void SetStrategy(IRoundTimerStrategy strategy) => _timerStrategy = strategy;

    public void Show()
    {
        Hide();
        // Chosen only here, so a change of VIP status shows after the next Show.
        _progressBar.Color = Player.Vips.Global.IsActive ? _vipColor : _ringColor;
        // A single draw needs no routine, so unlike the loop it is done even while the object is
        // inactive in the tree.
        if (_timerStrategy is { IsPaused: true })
            Tick(_timerStrategy);
        else if (_timerStrategy is not null && Owner.ActiveInTree)
            Run(KeepTicking());
    }

    public void Hide() => StopAll();

    public ITooltipModel? GetTooltipModel() => _timerStrategy?.GetTooltipModel();

    public void OnSelect() => Manager.SoundManager.PlayClickSound();

    private IEnumerator KeepTicking()
    {
        // The field is read on each pass, so a strategy that is swapped while the loop runs
        // appears at the next tick; IsPaused is not asked again.
        while (_timerStrategy is not null)
        {
            Tick(_timerStrategy);
            yield return Wait.Seconds(1);
        }
    }

    private void Tick(IRoundTimerStrategy strategy)
    {
        // The strategy's text is already translated, so it is set as a finished text and not as a
        // term.
        _textLabel.SetLocalizedText(strategy.GetText());
        _textLabel.Color = strategy.IsWarning ? _redColor : _defaultColor;
        _progressBar.FillAmount = strategy.GetFillAmount();
        _canvasGroup.Alpha = strategy.IsDisabled ? 0.3f : 1;
    }
}
