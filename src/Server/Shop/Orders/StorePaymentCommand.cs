using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>A player brings an order that was paid in an outside store.</summary>
/// <param name="store">Its short name in the server's options.</param>
public abstract class StorePaymentCommand(StoreOrders orders, CommandType name, string store) : ICommand
{
    internal const int LongestId = 200;
    private const int LongestReceipt = 32 * 1024;

    public CommandType Name => name;

    public int LargestRequest => 2 * LongestReceipt; // Receipts grow when they are sent as form fields.

    public Task<JsonObject> RunAsync(CommandRequest request)
    {
        var claim = new OrderClaim(
            request.Account.Uid, request.Text("item", LongestId), request.Text("order", LongestId), request.Text("payload", LongestReceipt));
        var payItemId = request.Text("pay_item_id", LongestId);
        return orders.TakeAsync(store, claim, (player, order) =>
            Grant(player, store, order, player.Purchases.FindBegunPayItem(store, claim.OrderId) ?? payItemId));
    }

    protected abstract JsonObject Grant(PlayerAccount player, string store, StoreOrder order, string payItemId);
}

/// <summary>A product that is used up.</summary>
public abstract class PurchaseCommand(StoreOrders orders, CommandType name, string store) : StorePaymentCommand(orders, name, store)
{
    protected sealed override JsonObject Grant(PlayerAccount player, string store, StoreOrder order, string payItemId) =>
        player.Purchases.Deliver(store, order, payItemId);
}

public abstract class SubscriptionCommand(StoreOrders orders, CommandType name, string store) : StorePaymentCommand(orders, name, store)
{
    protected sealed override JsonObject Grant(PlayerAccount player, string store, StoreOrder order, string payItemId) =>
        new Subscriptions(player).Start(store, order, payItemId);
}
