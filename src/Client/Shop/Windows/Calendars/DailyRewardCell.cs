/*
 * Draws a single day for both kinds of calendar. Setup fills in the content and the callbacks;
 * SetDay or SetState must follow it, since they overwrite part of what it has set and show whether
 * the day is past, current or collected. Both use ShowMark for the check mark, the faded icon and
 * the frame of the current day.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Shop;

/// <summary>One day in the grid of a daily calendar.</summary>
public sealed class DailyRewardCell : ControllerBase, IInstantiableUiElement, ITooltipInfoProvider
{
    private const float ReceivedCellAlpha = 0.5f, WaitingDayAlpha = 0.8f;

    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _amountLabel;
    [Authored] private Text _dayLabel;
    [Authored] private CellRarityController _rarity;
    [Authored] private UiAnimator _mark;
    [Authored] private SceneObject _current;
    [Authored] private SceneObject _special;
    [Authored] private Color _defaultAmountColor;
    [Authored] private Color _defaultDayColor;
    [Authored] private Color _highlightColor;

    private Func<ITooltipModel?>? _describe;
    private Action? _onClick;

    /// <summary>
    /// Listens once and looks up _onClick at each click, so Setup can give a reused cell another
    /// action without adding a listener. A null action does nothing.
    /// </summary>
    public void Init(GameManager manager) => Listen(_button, nameof(Button.Clicked), () => _onClick?.Invoke());

    /// <param name="onClick">What a click does, beside opening the tooltip.</param>
    public void Setup(int day, string? icon, string amount, Rarity rarity, Func<ITooltipModel?> describe, Action? onClick = null)
    {
        (_describe, _onClick) = (describe, onClick);
        _icon.SetSprite(icon);
        _amountLabel.Value = amount;
        _dayLabel.SetLocalizedText("ui_daily_rewards_day_number".ToLocalized(day));
        _rarity.Setup(rarity);
    }

    /// <summary>In the calendar of thirty days.</summary>
    /// <param name="isHighlighted">Whether the shown day can be collected.</param>
    public void SetDay(int day, int shownDay, bool isHighlighted)
    {
        // Days 3 and 7 of each week are special: day 10 gives 9 % 7 = 2 and day 14 gives 13 % 7 =
        // 6. The frame of the current day takes precedence over the special one.
        var (isCurrent, isSpecial) = (day == shownDay && isHighlighted, (day - 1) % 7 is 2 or 6);
        ShowMark(day < shownDay, isCurrent);
        // Replaces the longer "day number" text from Setup with the bare number, which is hidden
        // on days already past.
        _dayLabel.Value = day.ToStringLookup();
        _dayLabel.Owner.SetActive(day >= shownDay);
        _dayLabel.Color = day == shownDay ? _highlightColor : _defaultDayColor;
        _amountLabel.Color = day == shownDay ? _highlightColor : _defaultAmountColor;
        _special.SetActive(isSpecial && !isCurrent);
    }

    /// <summary>In a calendar of 14 or 28 days.</summary>
    public void SetState(bool isCollected)
    {
        // The rarity is lost here and isn't restored for an uncollected day, so Setup has to run
        // again before the cell is reused.
        if (isCollected)
            _rarity.Setup(Rarity.Unknown);
        ShowMark(isCollected, isCurrent: false);
        _amountLabel.SetAlpha(isCollected ? ReceivedCellAlpha : 1);
        _dayLabel.SetAlpha(isCollected ? ReceivedCellAlpha : WaitingDayAlpha);
    }

    public void Stamp()
    {
        // Comes first because it activates the mark that the animation plays on.
        SetState(isCollected: true);
        _mark.Play("pop");
    }

    public ITooltipModel? GetTooltipModel() => _describe?.Invoke();

    private void ShowMark(bool isCollected, bool isCurrent)
    {
        _mark.Owner.SetActive(isCollected);
        _icon.SetAlpha(isCollected ? ReceivedCellAlpha : 1);
        _current.SetActive(isCurrent);
    }
}
