/*
 * Adds wearing to the repair of an item: OnApply puts on the repaired backpack, and
 * OnCalculateRepairResult names the outcome by where it lies.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Repairs a backpack and puts it on.</summary>
public sealed class ShopV2BackpackRepairDurabilityItemModel(
    ShopV2BackpackRepairDurabilityData data, InventoryStackDescription item, World world)
    : ShopV2RepairDurabilityItemModel(data, item, world)
{
    protected override void OnApply(IInventories inventories, IInventoryCell cell)
    {
        // One in the equipment is already worn and stays there.
        if (inventories != World.Player.Character.Equip)
            WearFrom(inventories, cell);
    }

    protected override ShopV2ItemRepairResult OnCalculateRepairResult(IInventories inventories, IInventoryCell cell)
    {
        var character = World.Player.Character;
        // Being broken matters just in the character's inventories, where it tells a repair from a
        // mere move.
        if (inventories == character.Inventories)
            return cell.IsBroken ? ShopV2ItemRepairResult.Repaired : ShopV2ItemRepairResult.MovedToPlayerInventory;
        return inventories == character.Equip ? ShopV2ItemRepairResult.Repaired : ShopV2ItemRepairResult.ExchangedWithStorage;
    }
}
