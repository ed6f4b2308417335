/*
 * Groups the price rows by backpack when the table is built, then gives the product and discount
 * of the first row that admits the player's quantile.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The store product of each backpack's repair; none if the pack has a price of its own.</summary>
public sealed class BackpackRepairDurabilityPriceTableDescription(string id, List<RawNode> rows) : Description(id)
{
    private readonly ILookup<string, BackpackRepairDurabilityPriceFilter> _rows =
        rows.Select(row => new BackpackRepairDurabilityPriceFilter(row)).ToLookup(row => row.BackpackId);

    public bool Lists(string backpackId) => _rows.Contains(backpackId);

    /// <summary>
    /// Rows are tried in table order, so a row without quantiles hides those after it for the same
    /// backpack. A false result, with an empty id and discount 0, can come even if Lists is true,
    /// because Lists ignores quantiles.
    /// </summary>
    public bool FindTransactionAndDiscount(string backpackId, string quantileId, out string transactionId, out int discount)
    {
        var found = _rows[backpackId].FirstOrDefault(row => row.Admits(quantileId));
        (transactionId, discount) = (found?.TransactionId ?? "", found?.Discount ?? 0);
        return found is not null;
    }
}

public sealed class BackpackRepairDurabilityPriceFilter(RawNode node) : QuantilePriceFilter(node)
{
    public string BackpackId { get; } = node.GetId<InventoryStackDescription>("backpack_id");

    /// <summary>In percent.</summary>
    public int Discount { get; } = node.GetInt("discount");
}
