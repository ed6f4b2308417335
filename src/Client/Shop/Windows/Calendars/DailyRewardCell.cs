using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Shop;

/// <summary>One day in the grid of a daily calendar.</summary>
public sealed class DailyRewardCell : ControllerBase, IInstantiableUiElement, ITooltipInfoProvider
{
    private const float ReceivedCellAlpha = 0.5f;

    [Authored] private Image _icon;
    [Authored] private Text _amountLabel;
    [Authored] private Text _dayLabel;
    [Authored] private CellRarityController _rarity;
    [Authored] private UiAnimator _mark;
    [Authored] private SceneObject _current;
    [Authored] private SceneObject _special;

    private Func<ITooltipModel?>? _onAsked;

    /// <param name="onAsked">Answers a click with a tooltip, or with none if the click has done something else.</param>
    public void Setup(int day, string? icon, string amount, Rarity rarity, Func<ITooltipModel?> onAsked)
    {
        _onAsked = onAsked;
        _icon.SetSprite(icon);
        _amountLabel.Value = amount;
        _dayLabel.SetLocalizedText("ui_daily_rewards_day_number".ToLocalized(day));
        _rarity.Setup(rarity);
    }

    public void SetSpecial(bool isSpecial) => _special.SetActive(isSpecial);

    public void SetState(bool isCollected, bool isCurrent)
    {
        if (isCollected)
            _rarity.Setup(Rarity.Unknown);
        _mark.Owner.SetActive(isCollected);
        _icon.SetAlpha(isCollected ? ReceivedCellAlpha : 1);
        _current.SetActive(isCurrent);
    }

    public void Stamp()
    {
        SetState(isCollected: true, isCurrent: false);
        _mark.Play("pop");
    }

    public ITooltipModel? GetTooltipModel() => _onAsked?.Invoke();
}
