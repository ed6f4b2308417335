using System.Text.Json.Nodes;
using Murvel.Server.Core;

namespace Murvel.Server.Shop;

/// <summary>What a player has bought in a store.</summary>
public sealed class Purchases(PlayerAccount player)
{
    private const string Kind = "purchase";

    public int UsedCount => player.Deliveries.ListClosed(Kind).Count;

    /// <summary>Books an order that a store has confirmed. Its gold and VIP time are granted at once, the rest by the client.</summary>
    /// <param name="payItemId">What the pack holds of the server's goods; empty for none.</param>
    /// <returns>False if the order was booked before.</returns>
    public bool Record(string orderId, string productId, string payItemId)
    {
        if (!player.Wallet.Book(Kind, orderId, 0))
            return false;

        if (payItemId.Length > 0)
        {
            var goods = player.References.ShopV2ServerPayItems.GetValueOrDefault(payItemId);
            player.Packs.Grant(goods ?? throw new CommandException(CommandException.Missing), Kind, orderId);
        }

        player.Deliveries.Add(Kind, Guid.NewGuid().ToString("N"), productId);
        return true;
    }

    /// <summary>The ids of the open deliveries, by product.</summary>
    public JsonObject DescribeUnused() => new(player.Deliveries.ListOpen(Kind)
        .GroupBy(delivery => delivery.Content, delivery => (JsonNode?)delivery.Id)
        .Select(product => KeyValuePair.Create(product.Key, (JsonNode?)new JsonArray([.. product]))));

    public void UseAll() => player.Deliveries.ListOpen(Kind).ForEach(delivery => player.Deliveries.Take(delivery.Id));
}
