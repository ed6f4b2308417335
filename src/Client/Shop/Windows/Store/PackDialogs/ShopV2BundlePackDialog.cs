using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Sells several things together, under a picture of up to three layers.</summary>
[TypeKey<DialogController>("shop_v2_bundle_pack")]
public sealed class ShopV2BundlePackDialog : ShopV2CommonPackDialog
{
    [Authored] private Image _bigPackImage;
    [Authored] private Image _frontArtInFrame;
    [Authored] private Image _frontArtOutsideOfFrame;

    /// <summary>Of the money in it, where a glow makes much of that.</summary>
    [Authored] private Image _largeIcon;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _bigPackImage.SetSprite(pack.Description.PopupBigPackImage);
        _frontArtInFrame.SetSprite(pack.Description.PopupFrontArtInFrame);
        _frontArtOutsideOfFrame.SetSprite(pack.Description.PopupFrontArtOutsideOfFrame);
        _largeIcon.ShowSprite(pack.Description.MoneyPackHighlightEffectId.Length > 0 ? pack.Description.SmallIcon : null);
    }
}
