using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>An amount whose colour tells how low it is, and which swells for a moment when it rises.</summary>
public sealed class HungryLabelComponent : ControllerBase
{
    private const string Pulse = "Stats_Low";

    [Authored] private UiAnimator _animationStat;
    [Authored] private Text _amountStat;
    [Authored] private Image? _bar;
    [Authored] private Color _increaseColor;

    /// <summary>In ascending order; each colours the amounts from its count up to the next one's.</summary>
    [Authored] private ColorGradient[] _colors;

    private Color _currentTextColor = Color.White;
    private Routine? _pulse;

    public void SetAmount(int amount, int maximum, bool isIncrease)
    {
        _amountStat.ShowNumber(amount);
        _currentTextColor = GetColor(amount);
        _bar?.FillAmount = (float)amount / Math.Max(maximum, 1);
        _amountStat.Color = _currentTextColor;
        if (!isIncrease || !Owner.ActiveInTree)
            return;

        // One that is under way goes on.
        if (_pulse is { IsDone: false })
            _amountStat.Color = _increaseColor;
        else
            _pulse = Run(Play());
    }

    public void Stop()
    {
        _pulse?.Stop();
        _animationStat.Stop();
        _animationStat.Sample(Pulse, float.MaxValue);
        _amountStat.Color = _currentTextColor;
    }

    private Color GetColor(int amount) => _colors.TakeWhile(step => step.Count <= amount).LastOrDefault()?.Color ?? Color.White;

    private IEnumerator Play()
    {
        _animationStat.Play(Pulse);
        _amountStat.Color = _increaseColor;
        yield return Wait.Seconds(_animationStat.ClipLength(Pulse));
        _amountStat.Color = _currentTextColor;
    }
}
