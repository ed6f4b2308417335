using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The store product of each item's repair, and how worn the item must be for the offer.</summary>
public sealed class RegularRepairDurabilityPriceTableDescription(string id, List<RawNode> rows) : Description(id)
{
    public const float DefaultDurabilityFactor = 0.25f;

    private readonly List<RegularRepairDurabilityPriceFilter> _rows = rows.ConvertAll(row => new RegularRepairDurabilityPriceFilter(row));

    public bool FindTransactionId(string stackId, int bpLevel, string quantileId, out string transactionId)
    {
        var found = _rows.Find(row => row.Matches(stackId, bpLevel, quantileId));
        transactionId = found?.TransactionId ?? "";
        return found is not null;
    }

    /// <summary>The repair is offered below this share of the item's durability.</summary>
    public float GetDurabilityFactorOrDefault(string stackId) =>
        _rows.FindLast(row => row.StackId == stackId)?.DurabilityFactor ?? DefaultDurabilityFactor;
}

public sealed class RegularRepairDurabilityPriceFilter(RawNode node) : StackPriceFilter(node)
{
    public string TransactionId { get; } = node.GetTransaction("transaction_id");

    public float DurabilityFactor { get; } =
        node.GetFloat("durability_factor", RegularRepairDurabilityPriceTableDescription.DefaultDurabilityFactor);
}
