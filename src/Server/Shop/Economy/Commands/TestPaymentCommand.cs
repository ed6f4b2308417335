/*
 * Handles orders for which no store is asked. The base class reads the order and product, checks
 * that the server accepts test payments, and only then calls Pay, which each subclass fills in for
 * its kind of goods. Both answer "ok" for a new order and "already_exists" for a repeated one.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Takes an order of the test store on the client's word, so only a server that was started for that answers it.</summary>
public abstract class TestPaymentCommand(EconomyStore economy, GameServerOptions options, CommandType name) : EconomyCommand(economy, name)
{
    private const int LongestId = 200;

    /// <summary>
    /// Sealed, so that no subclass can skip the check of the server's option.
    /// </summary>
    protected sealed override JsonObject Run(PlayerAccount player, CommandRequest request)
    {
        var (order, product) = (request.Text("order", LongestId), request.Text("item", LongestId));
        // With the option off or an empty order id, nothing is booked and "pay_item_id" isn't even
        // read.
        return options.AcceptsTestPayments && order.Length > 0
            ? Pay(player, order, product, request.Text("pay_item_id", LongestId))
            : Reply.Result("bad_order");
    }

    /// <summary>
    /// Runs only after the checks in Run, so the order id is never empty here; the product id is
    /// still unchecked.
    /// </summary>
    protected abstract JsonObject Pay(PlayerAccount player, string orderId, string productId, string payItemId);
}

/// <summary>A purchase in the test store.</summary>
public sealed class TransactionDiagPayCommand(EconomyStore economy, GameServerOptions options)
    : TestPaymentCommand(economy, options, CommandType.transaction_diag_pay)
{
    /// <summary>
    /// Record returns false for an order that was booked before. A pay item that no pack sells
    /// under this product makes it throw, and an empty one grants no server goods.
    /// </summary>
    protected override JsonObject Pay(PlayerAccount player, string orderId, string productId, string payItemId) =>
        Reply.Result(player.Purchases.Record(orderId, productId, payItemId) ? "ok" : "already_exists");
}

/// <summary>A subscription in the test store.</summary>
public sealed class SubscriptionPayCommand(EconomyStore economy, GameServerOptions options)
    : TestPaymentCommand(economy, options, CommandType.subscription_pay_gpgs)
{
    protected override JsonObject Pay(PlayerAccount player, string orderId, string productId, string payItemId)
    {
        // An unknown product is refused before anything is booked.
        if (!player.References.ShopV2Subscriptions.TryGetValue(productId, out var product))
            return Reply.Result("bad_order");

        var subscriptions = new Subscriptions(player);
        var reply = Reply.Result(subscriptions.Record(orderId, product, payItemId) ? "ok" : "already_exists");
        reply["subscription_state"] = subscriptions.Describe(product);
        return reply;
    }
}
