using Murvel.Model.Shop;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>Tints the ground of a card: one colour for what is free, one for what is special.</summary>
public sealed class ShopV2BgController : ShopV2PackPart
{
    [Authored] private Image _background;
    [Authored] private Color _defaultColor;
    [Authored] private Color _freeColor;
    [Authored] private Color _specialColor;

    protected override void Show(ShopV2PackModel pack) =>
        _background.Color = pack.Description.IsSpecial ? _specialColor : pack.Description.Payment.IsFreeOrAds ? _freeColor : _defaultColor;
}
