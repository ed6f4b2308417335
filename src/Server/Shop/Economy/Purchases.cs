using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Murvel.Server.Core;

namespace Murvel.Server.Shop;

/// <summary>What a player has bought in a store.</summary>
public sealed class Purchases(PlayerAccount player)
{
    private const string Kind = "purchase";

    public int UsedCount => player.Deliveries.ListClosed(Kind).Count;

    /// <returns>False if another player has brought it before.</returns>
    public bool Claim(string store, string orderId)
    {
        var owner = Account.PublicUidOf(player.Uid);
        return player.Sql.Execute($"INSERT OR IGNORE INTO store_orders VALUES ({store}, {orderId}, {owner})") > 0
            || player.Sql.Value<string>($"SELECT owner FROM store_orders WHERE store = {store} AND order_id = {orderId}") == owner;
    }

    /// <summary>What the player opened the page of a web store for; the game may have forgotten it, or mean a later purchase.</summary>
    /// <returns>None if the order wasn't begun on such a page.</returns>
    public string? FindBegunPayItem(string store, string orderId) => player.Sql.Value<string>(
        $"SELECT pay_item_id FROM checkouts WHERE uid = {player.Uid} AND store = {store} AND order_id = {orderId}");

    /// <returns>"already_exists" only once the player's save has the goods: the first answer may have been lost on its way.</returns>
    public JsonObject Deliver(string store, StoreOrder order, string payItemId)
    {
        if (!player.References.GetShopV2Transactions().Contains(order.ProductId))
            return Reply.Result("error"); // It is paid, and a later version of the game may know it.

        var id = $"{store}/{order.Id}";
        var isNew = Record(id, order.ProductId, payItemId);
        return Reply.Result(isNew || !player.Deliveries.ListClosed(Kind).Contains(DeliveryOf(id)) ? "ok" : "already_exists");
    }

    /// <summary>Books an order that a store has confirmed. Its gold and VIP time are granted at once, the rest by the client.</summary>
    /// <param name="payItemId">What the pack holds of the server's goods; empty for none.</param>
    /// <returns>False if the order was booked before.</returns>
    public bool Record(string orderId, string productId, string payItemId)
    {
        if (!player.Wallet.Book(Kind, orderId, 0))
            return false;

        if (player.Packs.FindPaid(productId, payItemId) is { } goods)
            player.Packs.Grant(goods, Kind, orderId);
        player.Deliveries.Add(Kind, DeliveryOf(orderId), productId);
        return true;
    }

    /// <summary>The ids of the open deliveries, by product.</summary>
    public JsonObject DescribeUnused() => new(player.Deliveries.ListOpen(Kind)
        .GroupBy(delivery => delivery.Content, delivery => (JsonNode?)delivery.Id)
        .Select(product => KeyValuePair.Create(product.Key, (JsonNode?)new JsonArray([.. product]))));

    public void UseAll() => player.Deliveries.ListOpen(Kind).ForEach(delivery => player.Deliveries.Take(delivery.Id));

    private static string DeliveryOf(string orderId) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(orderId)).AsSpan(0, 16));
}
