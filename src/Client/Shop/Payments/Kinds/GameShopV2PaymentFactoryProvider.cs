/*
 * Picks the payment class by the description's type text or its class. The description is handed
 * on already cast, so each payment reads its own fields without checking again. A description that
 * no case fits gives null, which callers have to expect.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Gives each pack the payment of its type. Every kind reads its own description, also as a pack's alternative.</summary>
public sealed class GameShopV2PaymentFactoryProvider(GameManager manager) : ShopV2PaymentFactoryProvider
{
    /// <summary>
    /// The order matters. An offerwall has the same description class as an advert, so its case
    /// must stand before the general one, or it would be built as an advert. A stored transaction
    /// is known by its type text alone, whatever its class. The server's adverts derive from the
    /// advert description and are caught by its case.
    /// </summary>
    public override ShopV2Payment? BuildPayment(ShopV2PaymentDescription description, ShopV2PackModel pack, World world) => description switch
    {
        { Type: "stored_transaction" } => new ShopV2StoredTransactionPayment(manager, pack, description, world),
        ShopV2AdsPaymentDescription { Type: "offerwall" } own => new ShopV2OfferwallPayment(manager, pack, own, world),
        ShopV2TransactionPaymentDescription own => new ShopV2TransactionPayment(manager, pack, own, world),
        ShopV2SubscriptionPaymentDescription own => new ShopV2SubscriptionPayment(manager, pack, own, world),
        ShopV2WebShopPaymentDescription own => new ShopV2WebShopPayment(pack, own, world),
        ShopV2DonutPaymentDescription own => new ShopV2DonutPayment(manager, pack, own, world),
        ShopV2CoinPaymentDescription own => new ShopV2CoinPayment(manager, pack, own, world),
        ShopV2AdsPaymentDescription own => new ShopV2AdsPayment(manager, pack, own, world),
        ShopV2DailyRewardPaymentDescription => new ShopV2DailyGiftPayment(manager, pack, description, world),
        ShopV2FreePaymentDescription own => new ShopV2FreePayment(manager, pack, own, world),
        _ => null,
    };
}
