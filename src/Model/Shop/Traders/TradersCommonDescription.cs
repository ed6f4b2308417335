using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The sale that all traders hold together.</summary>
public sealed class TradersCommonDescription(RawNode node)
{
    private readonly double _discountStartTs = node.GetDouble("discount_start_ts");
    private readonly double _discountEndTs = node.GetDouble("discount_end_ts");

    /// <summary>Without any, the sale is for all items.</summary>
    private readonly List<string> _discountItemTags = node.GetStringList("discount_item_tags");

    public bool IsDiscountActive(double tsNow, IReadOnlySet<string> itemTags) =>
        _discountStartTs <= tsNow && tsNow <= _discountEndTs && (_discountItemTags.Count == 0 || itemTags.Overlaps(_discountItemTags));
}
