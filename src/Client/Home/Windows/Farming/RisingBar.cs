using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>An amount out of a capacity. When it grows, the gain lights up first and the bar follows; it falls at once.</summary>
public sealed class RisingBar : ControllerBase
{
    /// <summary>Whole bars in a second.</summary>
    private const float Speed = 0.5f;

    // What the words of a gain win and lose of their opacity in a frame, until so little is left.
    private const float Appearing = 0.1f;
    private const float Fading = 0.025f;
    private const float Faded = 0.3f;

    private readonly Queue<(float Percentage, int Gain)> _changes = [];

    [Authored] private ProgressBar _bar;
    [Authored] private ProgressBar _increaseBar;
    [Authored] private CanvasGroup _increaseRoot;
    [Authored] private Text _amountText;
    [Authored] private Text _increaseText;

    /// <summary>The gain as a share of the capacity, where that is told as well.</summary>
    [Authored] private Text? _increasePercentText;

    /// <summary>Gains that wait are shown as one, and not one after another.</summary>
    [Authored] private bool _mergesGains;

    private int? _amount;
    private float _percentage;
    private bool _isRising;
    private bool _isAppearing;

    private float Target => Math.Min(_percentage / 100, 1);

    /// <summary>The next amount is shown as it is.</summary>
    public void Reset()
    {
        _amount = null;
        _changes.Clear();
        EndRise();
    }

    /// <param name="color">The bar's, by its name in the theme.</param>
    public void Show(int amount, int capacity, float percentage, string color, bool isFull = false)
    {
        _amountText.SetLocalizedText("ui_slash_counter".ToLocalized(amount, capacity));
        _amountText.Color = Stage.Ui.Theme.Color(isFull ? "alert" : "ink");
        _bar.Color = Stage.Ui.Theme.Color(color);
        if (_amount is { } before)
            _changes.Enqueue((percentage, amount - before));
        else
            (_percentage, _bar.Value) = (percentage, Math.Min(percentage / 100, 1));
        _amount = amount;
    }

    protected override void OnLateUpdate()
    {
        if (_isRising)
            Rise();
        else if (_changes.Count > 0)
            ShowNextChange();
    }

    private void ShowNextChange()
    {
        var (percentage, gain) = _changes.Dequeue();
        while (_mergesGains && _changes.TryPeek(out var next) && next.Percentage >= percentage == percentage >= _percentage)
            (percentage, gain) = (next.Percentage, gain + _changes.Dequeue().Gain);
        var difference = percentage - _percentage;
        _percentage = percentage;
        if (difference < 0.001f)
        {
            _bar.Value = Target;
            return;
        }

        _isRising = _isAppearing = true;
        _increaseBar.Value = _bar.Value;
        _increaseBar.Owner.SetActive(true);
        _increaseText.Value = $"+{gain}";
        _increasePercentText?.SetLocalizedText("ui_item_stats_plus_percent_format".ToLocalized($"{difference:F}"));
    }

    private void Rise()
    {
        _isAppearing &= _increaseRoot.Alpha < 1;
        var isFading = !_isAppearing && _increaseRoot.Alpha > Faded;
        _increaseRoot.Alpha += _isAppearing ? Appearing : isFading ? -Fading : 0;

        var (step, isFilling) = (Speed * Stage.Time.RealDelta, _bar.Value < Target);
        if (_increaseBar.Value < Target)
            _increaseBar.Value = Math.Min(_increaseBar.Value + step, Target);
        else if (isFilling)
            _bar.Value = Math.Min(_bar.Value + step, Target);
        if (!_isAppearing && !isFading && !isFilling)
            EndRise();
    }

    private void EndRise()
    {
        _isRising = false;
        _increaseRoot.Alpha = 0;
        _increaseBar.Owner.SetActive(false);
    }
}
