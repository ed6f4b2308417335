/*
 * Requests the reward by the pack's id and hands over Deliver as the callback, so the pack isn't
 * delivered by Pay itself but by the answer to the request.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Claims a gift whose cooldown the server keeps.</summary>
public sealed class ShopV2DailyGiftPayment(GameManager manager, ShopV2PackModel pack, ShopV2PaymentDescription description, World world)
    : GamePayment(manager, pack, description, world)
{
    public override string FormatPrice() => GetTranslation("ui_button_shop_claim_button");

    public override void Pay(ShopV2AnalyticsContext analyticsContext, Action? onComplete)
    {
        base.Pay(analyticsContext, onComplete);
        Manager.GoldShopManager.ServerWallets.RequestDailyWalletReward(PackId, Deliver, null);
    }
}
