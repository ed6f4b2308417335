/*
 * Shows a pack as an icon with an optional name, and leaves the selling to the pack's window,
 * which a click opens. Derived badges can change the picture through GetIconPath.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>A picture that opens the window of an offer.</summary>
public class ShopV2BadgePackController : ShopV2PackController
{
    [Authored] private Image _icon;
    [Authored] private Text? _name;
    [Authored] private Button _buyButton;
    /// <summary>
    /// Set on the template, so one class can serve several pack types.
    /// </summary>
    [Authored] private ShopV2PackType _packType = ShopV2PackType.Offer;

    public override ShopV2PackType Type => _packType;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        Listen(_buyButton, nameof(Button.Clicked), TryShowPackDialog);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _icon.SetSprite(GetIconPath(pack));
        _name?.SetTerm(pack.Description.Name);
        Get<HoverName>()?.Term = pack.Description.Name;
    }

    /// <summary>
    /// From the most particular to the most general: the offer view's widget art, then the small
    /// icon, then the pack's own picture.
    /// </summary>
    protected virtual string GetIconPath(ShopV2PackModel pack) =>
        (pack.GetOfferView(_manager)?.WidgetArtId).Or(pack.Description.SmallIcon).Or(pack.GetPicture());
}
