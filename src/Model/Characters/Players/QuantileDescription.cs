/*
 * Holds one class's settings as read from its node; the free and paid flags come from separate
 * keys, and neither is worked out from the other.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>A class of players by what they have paid.</summary>
public sealed class QuantileDescription(string id, RawNode node) : Description(id)
{
    public int Index { get; } = node.GetInt("index");

    public bool Free { get; } = node.GetBool("free");

    public bool Paid { get; } = node.GetBool("paid");

    public double CollectionShopDiscount { get; } = node.GetDouble("collection_shop_discount");
}
