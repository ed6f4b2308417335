using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A row of a price table for one item, a span of story levels, and the payer quantiles that it names.</summary>
public abstract class StackPriceFilter(RawNode node)
{
    public string StackId { get; } = node.GetId<InventoryStackDescription>("stack_id");
    public int LevelMin { get; } = node.GetInt("level_min");

    /// <summary>0 for no bound.</summary>
    public int LevelMax { get; } = node.GetInt("level_max");

    public IReadOnlyList<string> PayerQuantiles { get; } = node.GetIds<QuantileDescription>("payer_quantiles");

    public bool Matches(string stackId, int bpLevel, string quantileId) =>
        StackId == stackId && bpLevel >= LevelMin && (LevelMax < 1 || bpLevel <= LevelMax) && PayerQuantiles.Contains(quantileId);
}
