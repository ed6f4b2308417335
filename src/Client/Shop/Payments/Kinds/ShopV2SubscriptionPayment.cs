/*
 * Buys a subscription along the base class's path and changes what follows a successful order. The
 * base waits for a sync event before it completes; here OnPaid clears the intent, has the VIP
 * state and wallets fetched anew and completes at once.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Begins a subscription. All that it gives is on the server, so nothing is delivered afterwards.</summary>
public sealed class ShopV2SubscriptionPayment(GameManager manager, ShopV2PackModel pack, ShopV2SubscriptionPaymentDescription own, World world)
    : ShopV2BaseTransactionPayment(manager, pack, own, world)
{
    public override string TransactionId { get; } = own.SubscriptionId;

    public override bool IsSubscription => true;

    /// <summary>
    /// Adds a log line with the store's prices; the base still passes on the news.
    /// </summary>
    public override void CacheTransactionProps()
    {
        var payments = Manager.PaymentsManager;
        if (TransactionId.Length > 0)
            Manager.LogInfo(
                $"price amount:{payments.GetItemPrice(TransactionId)},currency code:{payments.GetItemPriceCurrencyCode(TransactionId)},"
                + $"localized price:{payments.GetItemLocalizedPrice(TransactionId)}");
        base.CacheTransactionProps();
    }

    protected override void OnPaid()
    {
        // The intent has done its work once the order is through, as there are no goods to hand
        // out for it.
        World.Player.ShopV2Model.RemoveIntent(TransactionId);
        Manager.ResetAndRequireSyncVip(null);
        Manager.ResetAndRequireGetWallets(null);
        Complete();
    }
}
