/*
 * Adds two pictures to the standard card, which still does the naming, paying and opening of the
 * window.
 */
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The card that leads to an offerwall.</summary>
public class ShopV2OfferwallPackController : ShopV2StandardPackController
{
    [Authored] private Image _largeIcon;
    [Authored] private Image _smallIcon;

    public override ShopV2PackType Type => ShopV2PackType.Offerwall;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _largeIcon.SetSprite(pack.GetPicture());
        // The small icon depends on another field: it is passed on only when the description's
        // Icon is non-empty, otherwise null.
        _smallIcon.ShowSprite(pack.Description.Icon.Length > 0 ? pack.Description.SmallIcon : null);
    }
}
