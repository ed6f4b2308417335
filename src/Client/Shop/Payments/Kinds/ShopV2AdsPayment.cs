using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Pays by watching an advert. For the type "server_ads" the server has to grant the reward too.</summary>
public sealed class ShopV2AdsPayment(GameManager manager, ShopV2PackModel pack, ShopV2AdsPaymentDescription own, World world)
    : GamePayment(manager, pack, own, world)
{
    public override string FormatPrice() => GetTranslation("ui_store_pack_rewarded_video_price");

    public override void Pay(ShopV2AnalyticsContext analyticsContext, Action? onComplete)
    {
        base.Pay(analyticsContext, onComplete);
        Manager.AdsManager.ShowAdOrOffer(PackId, own.AdsPlacement, analyticsContext, Deliver, own is ShopV2ServerAdsPaymentDescription);
    }
}

/// <summary>Pays by doing the tasks of an offerwall.</summary>
public sealed class ShopV2OfferwallPayment(GameManager manager, ShopV2PackModel pack, ShopV2AdsPaymentDescription own, World world)
    : GamePayment(manager, pack, own, world)
{
    public override string FormatPrice() => GetTranslation("brk_shop_ad_offerwall_button");

    public override void Pay(ShopV2AnalyticsContext analyticsContext, Action? onComplete)
    {
        base.Pay(analyticsContext, onComplete);
        Manager.Offerwall.Show(own.AdsPlacement, Deliver);
    }
}
