/*
 * Reads a trader's refresh period and, for each slot, the list of lots that may stand in it. The
 * constructor checks both, so a description that has been built has a period above 0 and no slot
 * with an empty list. ReadLot turns a lot's node into ServerTraderLotData, the type that
 * ServerTraderModel also holds in its slots.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A trader that the server runs: each slot shows one of its lots, drawn anew for each player and period.</summary>
public sealed class ServerTraderDescription : Description
{
    public ServerTraderDescription(string id, RawNode node)
        : base(id)
    {
        RefreshSeconds = node.GetInt("refresh_seconds");
        node.Require(RefreshSeconds > 0, "refresh_seconds", "must be above 0");
        Slots = node.GetNode("slots").ToDescriptions((_, slot) => slot.GetNodeList("lots").ConvertAll(ReadLot));
        node.Require(Slots.Values.All(lots => lots.Count > 0), "slots", "a slot needs a lot");
    }

    public int RefreshSeconds { get; }

    public Descriptions<List<ServerTraderLotData>> Slots { get; }

    /// <summary>
    /// Id is not set here: a lot gets it from the key of its slot, in ServerTraderModel.SetData.
    /// </summary>
    private static ServerTraderLotData ReadLot(RawNode lot) => new()
    {
        Amount = lot.RequireInt("amount"),
        RequirementId = lot.GetId<RequirementContainer>("requirement_id", null),
        Price = new() { GoldAmount = lot.GetInt("price_gold"), Stacks = new(lot.GetAmounts<InventoryStackDescription>("price_stacks")) },
        Reward = new()
        {
            GoldAmount = lot.GetInt("reward_gold"),
            StackId = lot.GetId<InventoryStackDescription>("reward_stack_id", null),
            ItemAmount = lot.GetInt("reward_amount"),
        },
    };
}
