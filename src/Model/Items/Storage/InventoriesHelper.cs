using Murvel.Shared.Extensions;

namespace Murvel.Model.Items;

/// <summary>Operations on items that no single owner performs.</summary>
public static partial class InventoriesHelper
{
    /// <summary>A worn-out backpack loses all its cells at once.</summary>
    public static int GetBackpackBrokenCellsCount(IInventoryStack? backpackStack, int cellsCount) =>
        backpackStack is DurabilityInventoryStack worn ? GetBackpackBrokenCellsCount(worn.NormalizedDurability, cellsCount) : 0;

    public static int GetBackpackBrokenCellsCount(double normalizedDurability, int cellsCount) => normalizedDurability > 0 ? 0 : cellsCount;

    public static bool AddToEquipOrInventory(IInventoryStack stack, IInventories equip, IInventories inventories) =>
        equip.Add(stack) || inventories.Add(stack);

    /// <summary>Orders by item type, then by level, then by how full or how new the stack is.</summary>
    public static long SortKey(IInventoryStack x)
    {
        int fill =
            x is DurabilityInventoryStack worn ? (worn.NormalizedDurability * 999).ToIntOrMin() : x.GetAmount() * 999 / x.MaxAmount();
        return x.GetDescription().SortingOrder * 100_000L + Math.Min(x.GetLevel(), 99) * 1000 + fill;
    }
}
