using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The factors of recycling and repair.</summary>
public sealed class CraftSystemDescription
{
    public CraftSystemDescription(RawNode node)
    {
        var recycle = node.GetNode("recycle");
        RecycleDurabilityDiscountModifier = recycle.GetFloat("durability_discount_modifier");
        MaxRecycleDiscount = recycle.GetFloat("max_recycle_discount");
        MinRecycleDiscount = recycle.GetFloat("min_recycle_discount");
        RecycleIgnoredIngredients = recycle.GetIds<InventoryStackDescription>("recycle_ignored_ingredients").ToHashSet();
        RecycleFallbackIngredient = recycle.GetId<InventoryStackDescription>("recycle_fallback_ingredient");
        RepairDurabilityDiscountModifier = node.GetNode("repair").GetFloat("durability_discount_modifier");
    }

    /// <summary>The share of its ingredients that an unworn item yields, before the limits.</summary>
    public float RecycleDurabilityDiscountModifier { get; }

    public float MaxRecycleDiscount { get; }

    public float MinRecycleDiscount { get; }

    public IReadOnlySet<string> RecycleIgnoredIngredients { get; }

    /// <summary>What an item yields whose ingredients are all ignored.</summary>
    public string RecycleFallbackIngredient { get; }

    /// <summary>The share of its recipe that repairing a worn-out item costs.</summary>
    public float RepairDurabilityDiscountModifier { get; }
}
