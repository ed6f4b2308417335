/*
 * Answers with the id and gold price of each pack in the design data for which ShopPacks.GetPrice
 * finds a coin payment. It needs no player, so it implements ICommand directly and opens no
 * economy transaction.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Lists the packs that are sold for gold, with their prices.</summary>
public sealed class GetGoldShopCommand(DesignData design) : ICommand
{
    public CommandType Name => CommandType.get_gold_shop;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var packs = (await design.LoadAsync()).ShopV2Packs.Values.Where(pack => ShopPacks.GetPrice(pack) is not null);
        // The filter above has dropped packs without a price, so "gold" is never null here.
        JsonArray items = [.. packs.Select(JsonNode (pack) => new JsonObject { ["id"] = pack.Id, ["gold"] = ShopPacks.GetPrice(pack) })];
        return Reply.Ok(("config", new JsonObject { ["data"] = items }));
    }
}
