/*
 * Settles the purchase on the client, within Pay. The price is checked, taken and reported before
 * the pack is delivered, with no answer to wait for.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Pays with premium currency. A player who has too little is told nothing here.</summary>
public sealed class ShopV2DonutPayment(GameManager manager, ShopV2PackModel pack, ShopV2DonutPaymentDescription own, World world)
    : GamePayment(manager, pack, own, world)
{
    public override string FormatPrice() => FormatAmount(own.DonutPrice?.Price ?? 0);

    public override void Pay(ShopV2AnalyticsContext analyticsContext, Action? onComplete)
    {
        base.Pay(analyticsContext, onComplete);
        // A description without a price is refused like a player with too little; it doesn't make
        // the pack free.
        if (own.DonutPrice is not { } price || !price.Check(World.Player))
        {
            DropPaymentComplete();
            return;
        }

        price.Pay(World.Player);
        Manager.AnalyticsManager.SendPurchaseWithInAppCurrency(PackId, price.Price, "shop");
        Deliver();
    }
}
