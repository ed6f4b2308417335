/*
 * Asks the server's wallets to take the gold, and delivers the pack when they agree. Pay returns
 * before the purchase is settled; OnPaid or OnRefused ends it. Both remove the waiting mark that
 * Pay sets.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Pays with the gold that the server keeps.</summary>
public sealed class ShopV2CoinPayment(GameManager manager, ShopV2PackModel pack, ShopV2CoinPaymentDescription own, World world)
    : GamePayment(manager, pack, own, world)
{
    public override string FormatPrice() => FormatAmount(own.Coins);

    public override void Pay(ShopV2AnalyticsContext analyticsContext, Action? onComplete)
    {
        base.Pay(analyticsContext, onComplete);
        Waiting.AddActionInProgress(Waiting.UseCases.Shop, delay: 0);
        Manager.GoldShopManager.ServerWallets.RequestBuyShopPack(Pack.Description, own.Coins, OnPaid, OnRefused);
    }

    private void OnPaid()
    {
        Waiting.RemoveActionInProgress(Waiting.UseCases.Shop);
        Manager.AnalyticsManager.SendPurchaseWithInAppCurrency(PackId, own.Coins, "shop_coin");
        Deliver();
    }

    /// <summary>
    /// Nothing is delivered and no purchase is reported; the payment is dropped.
    /// </summary>
    private void OnRefused()
    {
        Waiting.RemoveActionInProgress(Waiting.UseCases.Shop);
        DropPaymentComplete();
    }
}
