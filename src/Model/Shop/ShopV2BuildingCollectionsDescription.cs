/*
 * Turns missing materials and construction time into one price, then finds the transaction group
 * that covers it. CalculateCollectionTransactionId runs both steps and returns null if an item has
 * no price or no group is dear enough.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Prices building materials and construction time in store products.</summary>
public sealed class ShopV2BuildingCollectionsDescription(RawNode node)
{
    /// <summary>No wait counts as more seconds than this.</summary>
    private const double MaxValueTime = 10000;

    public double CollectionShopConstructionTimePrice { get; } = node.GetDouble("collection_shop_construction_time_price");

    /// <summary>
    /// Grows ever more slowly towards the cap: 10000 seconds count as 5000, and 90000 as 9000.
    /// </summary>
    public static double ConstructionTimeToValueTime(double constructionTime) =>
        constructionTime * MaxValueTime / (constructionTime + MaxValueTime);

    /// <summary>The cheapest group that covers the price.</summary>
    public static ShopV2TransactionGroupDescription? FindTransaction(double price, References references) =>
        references.ShopV2TransactionGroups.Values
            .Where(group => group.CollectionShopPrice != 0 && group.CollectionShopPrice >= price)
            .MinBy(group => group.CollectionShopPrice);

    /// <summary>-1 if one of the items can't be bought.</summary>
    public double CalculatePrice(IEnumerable<KeyValuePair<string, int>> amounts, double constructionTime, References references)
    {
        double sum = constructionTime > 0 ? ConstructionTimeToValueTime(constructionTime) * CollectionShopConstructionTimePrice : 0;
        foreach (var (stackId, amount) in amounts)
        {
            if (references.InventoryStacks.GetValueOrDefault(stackId) is not { CollectionShopPrice: not 0 } item)
                return -1;
            // The cast makes the product a double, so a large amount can't overflow an int.
            sum += (double)amount * item.CollectionShopPrice;
        }
        return sum;
    }

    /// <summary>
    /// The check for 0 or more keeps the -1 of an unpriced item out of the search, where it would
    /// match the cheapest group. A price of exactly 0 still gets that group.
    /// </summary>
    public string? CalculateCollectionTransactionId(
        IEnumerable<KeyValuePair<string, int>> amounts, double constructionTime, References references) =>
        CalculatePrice(amounts, constructionTime, references) is >= 0 and var price
            ? FindTransaction(price, references)?.FirstTransaction
            : null;
}
