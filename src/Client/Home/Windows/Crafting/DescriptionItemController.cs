using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>One property of a thing: an icon, a name and a value, or a sentence.</summary>
public sealed class DescriptionItemController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private Text _value;
    [Authored] private Text _diff;
    [Authored] private Image _valueIcon;
    [Authored] private VipTagController _vipTag;

    private bool _vipTagShown;

    public void SetupSimple(TooltipProperty row, bool isDiffMode, bool colorized)
    {
        Setup(row.GetDisplayName(), row.Icon, row.FormatValue(bold: false, colorized, withDiff: false));
        _valueIcon.ShowSprite(row.ValueIcon);
        _diff.ShowText(isDiffMode ? row.FormatDiff("") : null);
    }

    public void SetupSpecial(TooltipProperty row) => Setup(row.FormatNameValue(bold: false, colorize: true), row.Icon);

    /// <param name="text">Ready to be shown, as the value is.</param>
    public void Setup(string text, string? sprite, string? value = null)
    {
        _name.SetLocalizedText(text);
        _icon.ShowSprite(sprite);
        _valueIcon.ShowSprite(null);
        _diff.ShowText(null);
        SetValue(value);
        _vipTag.Owner.SetActive(false);
    }

    public void SetValue(string? value) => _value.ShowText(value);

    /// <summary>A tag beside the value tells what VIP time makes of it; null hides that.</summary>
    public void SetVipTooltip(GameManager manager, ITooltipModel? tooltip)
    {
        _vipTag.Owner.SetActive(tooltip is not null);
        if (tooltip is null)
            return;
        if (!_vipTagShown)
            _vipTag.Init(manager);
        _vipTagShown = true;
        _vipTag.SetTooltip(tooltip);
        _vipTag.Show();
    }
}
