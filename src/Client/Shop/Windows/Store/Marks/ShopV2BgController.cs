using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>Tints the ground of a card: one colour for what is free, one for what is special. The latter has a strip of its own, too.</summary>
public sealed class ShopV2BgController : ShopV2PackPart
{
    [Authored] private Image _background;
    [Authored] private SceneObject _specialHeader;
    [Authored] private Color _defaultColor;
    [Authored] private Color _freeColor;
    [Authored] private Color _specialColor;

    protected override void Show(ShopV2PackModel pack)
    {
        var design = pack.Description;
        _background.Color = design.IsSpecial ? _specialColor : design.Payment.IsFreeOrAds ? _freeColor : _defaultColor;
        _specialHeader.SetActive(design.IsSpecial);
    }
}
