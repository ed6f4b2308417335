/*
 * Holds a pack's items and picks what one purchase yields. The constructor filters the items by
 * tier once, and Draw works only on that filtered list, returning all of it or a single weighted
 * pick.
 */
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

public enum ShopV2ItemSelector
{
    All,
    Random,
}

/// <summary>Items of which a pack gives all, or one by weight.</summary>
public sealed class ShopV2BasketDescription : Description
{
    /// <summary>The shop has this one tier.</summary>
    public const int Tier = 1;

    public ShopV2BasketDescription(string id, RawNode node, References references) : base(id)
    {
        Items = node.GetRules<ShopV2ItemDescription>("items", references);
        ValidItems = [.. Items.Where(item => item.MinTier <= Tier)];
        ItemSelector = node.GetEnum<ShopV2ItemSelector>("item_selector");
        // This only logs; the item stays in the list and loading goes on.
        foreach (var _ in Items.Where(item => ItemSelector == ShopV2ItemSelector.Random && item.Weight == 0))
            GameLog.Error($"Shop_v2 basket item weight=0 for {id}. Remove it or set positive weight");
    }

    public IReadOnlyList<ShopV2ItemDescription> Items { get; }

    /// <summary>Those that the shop's tier allows.</summary>
    public IReadOnlyList<ShopV2ItemDescription> ValidItems { get; }

    public ShopV2ItemSelector ItemSelector { get; }

    /// <summary>What one purchase gets.</summary>
    public IReadOnlyList<ShopV2ItemDescription> Draw(RandomsModel randoms)
    {
        // With no valid items the result is an empty list, which also keeps the fallback below
        // from indexing into nothing.
        if (ItemSelector == ShopV2ItemSelector.All || ValidItems.Count == 0)
            return ValidItems;
        float roll = randoms.EngineRange(0f, ValidItems.Sum(item => item.Weight));
        float sum = 0;
        // The lambda adds up weights as it goes: with weights 1 and 3, a roll of 0.5 picks the
        // first item and 2.5 the second. The last item is the fallback if no running sum reaches
        // the roll.
        return [ValidItems.FirstOrDefault(item => roll <= (sum += item.Weight)) ?? ValidItems[^1]];
    }
}
