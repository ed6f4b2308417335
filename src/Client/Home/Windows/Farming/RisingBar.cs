using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Animation;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>An amount out of a capacity. When it grows, the gain lights up and the bar follows; it falls at once.</summary>
public sealed class RisingBar : ControllerBase
{
    /// <summary>Whole bars in a second.</summary>
    private const float Speed = 0.5f;

    [Authored] private ProgressBar _bar;
    [Authored] private Text _amountText;
    [Authored] private Text _increaseText;

    /// <summary>The gain as a share of the capacity, where that is told as well.</summary>
    [Authored] private Text? _increasePercentText;
    [Authored] private Animator _increaseAnimator;

    private int? _amount;
    private float _target;

    /// <summary>The next amount is shown as it is.</summary>
    public void Reset()
    {
        _amount = null;
        _increaseText.Value = "";
        _increasePercentText?.Value = "";
    }

    public void Show(int amount, int capacity, bool isGood)
    {
        _target = capacity > 0 ? Math.Min((float)amount / capacity, 1) : 0;
        _amountText.SetLocalizedText("ui_slash_counter".ToLocalized(amount, capacity));
        _bar.Color = Stage.Ui.Theme.Color(isGood ? "good" : "danger");
        if (amount > _amount)
        {
            _increaseText.Value = $"+{amount - _amount}";
            _increasePercentText?.SetLocalizedText(
                "ui_item_stats_plus_percent_format".ToLocalized($"{100.0 * (amount - _amount.Value) / Math.Max(capacity, 1):F}"));
            _increaseAnimator.SetTrigger("gain");
        }

        if (_amount is null || _target < _bar.Value)
            _bar.Value = _target;
        _amount = amount;
    }

    protected override void OnUpdate()
    {
        if (_bar.Value < _target)
            _bar.Value = Math.Min(_bar.Value + Speed * Stage.Time.RealDelta, _target);
    }
}
