using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Store products of one price. Searches take the first group that fits, so the table goes from cheap to dear.</summary>
public sealed class ShopV2TransactionGroupDescription : Description
{
    public ShopV2TransactionGroupDescription(string id, RawNode node) : base(id)
    {
        NumericValue = node.GetDouble("numeric_value");
        CollectionShopPrice = node.GetInt("collection_shop_price");
        ApproximatePrice = node.GetFloat("approximate_price");
        Transactions = node.GetStringList("transactions");
        node.Require(Transactions.Count > 0, "transactions", "a group needs a product");
    }

    /// <summary>What searches by price compare.</summary>
    public double NumericValue { get; }

    /// <summary>The worth of building materials that it buys.</summary>
    public int CollectionShopPrice { get; }

    /// <summary>In money.</summary>
    public float ApproximatePrice { get; }

    /// <summary>Product ids, the preferred one first.</summary>
    public IReadOnlyList<string> Transactions { get; }

    public string? FirstTransaction => Transactions.Count > 0 ? Transactions[0] : null;
}
