using System.Text.Json;
using System.Text.Json.Nodes;
using Murvel.Server.Core;

namespace Murvel.Server.Shop;

/// <summary>Packs that a player has bought on the game's web site. Each order is offered until the player's save holds it.</summary>
public sealed class WebShop(PlayerAccount player)
{
    private const string Kind = "web_shop";

    /// <summary>Takes a paid order. One that is told again changes nothing.</summary>
    /// <returns>False if there is no such player or pack, or the order is another player's.</returns>
    public bool Add(string orderId, IReadOnlyCollection<string> packIds)
    {
        if (!player.Exists || !packIds.All(player.References.ShopV2Packs.ContainsKey) || !player.Purchases.Claim(Kind, orderId))
            return false;

        player.Deliveries.Add(Kind, $"{Kind}/{orderId}", JsonSerializer.Serialize(packIds, StoredJson.Default.IReadOnlyCollectionString));
        return true;
    }

    public JsonArray Describe() =>
    [
        .. player.Deliveries.ListOpen(Kind).Select(JsonNode (order) => new JsonObject
        {
            ["transaction_id"] = order.Id,
            ["sku_items"] = new JsonArray([.. ReadPacks(order.Content).Select(JsonNode (id) => new JsonObject { ["sku_id"] = id })]),
        }),
    ];

    /// <summary>A client is about to hand it over. Its gold and VIP time are granted here, once.</summary>
    /// <returns>False if there is nothing to hand over.</returns>
    public bool Use(string id)
    {
        if (player.Deliveries.ListOpen(Kind).Find(order => order.Id == id) is not { Id: not null } order)
            return false;

        player.Deliveries.Take(id);
        if (!player.Wallet.Book(Kind, id, 0))
            return true;

        foreach (var (index, pack) in ReadPacks(order.Content).Index())
        {
            if (player.References.ShopV2Packs.GetValueOrDefault(pack)?.ServerPayItem is { } goods)
                player.Packs.Grant(goods, Kind, $"{id}/{index}");
        }

        return true;
    }

    private static string[] ReadPacks(string content) => JsonSerializer.Deserialize(content, StoredJson.Default.StringArray)!;
}
