/*
 * Adds up the worth of a set of items from rows that depend on the item, the level and the payer
 * quantile.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>What the items that give pets experience are worth.</summary>
public sealed class PetExperienceBoosterPriceTableDescription(string id, List<RawNode> rows) : Description(id)
{
    private readonly List<PetExperienceBoosterPriceDescription> _rows =
        rows.ConvertAll(row => new PetExperienceBoosterPriceDescription(row));

    /// <summary>
    /// The first matching row sets the price and an item without one adds 0: three boosters at 0.5
    /// and two unlisted ones give 1.5.
    /// </summary>
    public double GetBoostersPrice(IReadOnlyDictionary<string, int> stacks, int bpLevel, string quantileId) =>
        stacks.Sum(stack => stack.Value * (_rows.Find(row => row.Matches(stack.Key, bpLevel, quantileId))?.Price ?? 0));
}

public sealed class PetExperienceBoosterPriceDescription(RawNode node) : StackPriceFilter(node)
{
    public double Price { get; } = node.GetDouble("price");
}
