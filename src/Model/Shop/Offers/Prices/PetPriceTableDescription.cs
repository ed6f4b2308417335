/*
 * Finds the product for a kind of pet among rows grouped by that kind, taking the first that
 * admits the player's quantile.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The store product of a mate for each kind of pet.</summary>
public sealed class PetPriceTableDescription(string id, List<RawNode> rows) : Description(id)
{
    private readonly ILookup<string, PetPriceFilter> _rows = rows.Select(row => new PetPriceFilter(row)).ToLookup(row => row.ProtoPetId);

    /// <summary>
    /// Null if the pet has no rows, since a lookup gives an empty group for an unknown key, or if
    /// none admits the quantile.
    /// </summary>
    public string? FindTransaction(string protoPetId, string quantileId) =>
        _rows[protoPetId].FirstOrDefault(row => row.Admits(quantileId))?.TransactionId;
}

public sealed class PetPriceFilter(RawNode node) : QuantilePriceFilter(node)
{
    public string ProtoPetId { get; } = node.GetId<ProtoPetDescription>("proto_pet_id");
}
