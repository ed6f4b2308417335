/*
 * Builds an egg's weighted items and checks, while loading, that a bag filled from them would not
 * be empty.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The pets that an egg may hold, by weight.</summary>
public sealed class PetEggRewardDescription : Description
{
    public PetEggRewardDescription(string id, List<RawNode> nodes)
        : base(id)
    {
        // The index is the item's position in this list, and the incubator's bag stores it to find
        // the item again, so the list must keep its order.
        Items = [.. nodes.Select((node, index) => new PetEggRewardItem(index, node))];
        WeightSum = Items.Sum(item => item.Weight);
        // A weight of 0.4 gives no place and 0.5 gives one. An empty table skips the check, having
        // no node to report on.
        if (nodes.Count > 0)
            nodes[0].Require(Items.Exists(item => item.WeightTableCount > 0), "weight", "no weight is enough for a place in the bag");
    }

    public List<PetEggRewardItem> Items { get; }

    public float WeightSum { get; }

    public int GetChancePercent(PetEggRewardItem item) => (int)((item.Weight * 100 + 0.5f) / WeightSum);
}
