/*
 * Repairs an item in place: it overrides neither hook, so the base class restores the durability
 * and reports Repaired. Generate stores a snapshot of the stack, not the live one.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Repairs an item and leaves it where it is.</summary>
public sealed class ShopV2RegularRepairDurabilityItemModel(
    ShopV2RegularRepairDurabilityData data, InventoryStackDescription item, World world)
    : ShopV2RepairDurabilityItemModel(data, item, world)
{
    public static List<ShopV2ItemData> Generate(DurabilityInventoryStack itemStack) =>
        [new ShopV2RegularRepairDurabilityData { ItemStack = Snapshot(itemStack) }];
}
