/*
 * Restores the durability of one item, searching the inventories of the global map for its
 * instance id whenever it is needed. Apply repairs the found stack and then calls OnApply, where a
 * subclass can act on its place; if nothing is found, a new item goes to the inbox.
 * CalculateRepairResult follows the same two paths to foretell the outcome, so an override of
 * OnApply needs a matching OnCalculateRepairResult.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

public enum ShopV2ItemRepairResult
{
    Repaired,
    NewToInbox,
    /// <summary>
    /// This base class doesn't return it, nor ExchangedWithStorage; they are left to overrides of
    /// OnCalculateRepairResult.
    /// </summary>
    MovedToPlayerInventory,
    ExchangedWithStorage,
}

/// <summary>Repairs one particular item, wherever it lies by now. If it is gone, a new one like it comes to the inbox.</summary>
public abstract class ShopV2RepairDurabilityItemModel(ShopV2RepairDurabilityData data, InventoryStackDescription item, World world)
    : ShopV2InventoryItemModel(data, item, data.ItemStack.Stats, data.ItemStack.Flucts, world)
{
    public int StackInstanceId => data.ItemStack.InstanceId;

    /// <summary>The item as it was when the offer was made.</summary>
    public DurabilityInventoryStackData GetPrivateData() => data.ItemStack;

    /// <summary>For previews; the item itself doesn't change.</summary>
    public void SetStackDurability(double durability) => data.ItemStack.Durability = durability;

    /// <summary>
    /// The three-part pattern fails on a null result, which is how a missing item becomes
    /// NewToInbox.
    /// </summary>
    public ShopV2ItemRepairResult CalculateRepairResult() =>
        FindItemInstance() is var (_, inventories, cell) ? OnCalculateRepairResult(inventories, cell) : ShopV2ItemRepairResult.NewToInbox;

    public override ITooltipModel? GetTooltip() =>
        TooltipModel.BuildFromStack(InventoryStackFactory.CreateInventoryStack(GetStackDescription(), data.ItemStack, World), World);

    public override void Apply(ShopV2PackDescription? pack)
    {
        if (FindItemInstance() is var (stack, inventories, cell))
        {
            // ChangeDurability gets the difference, not the new value: an item at 30 of 100 gets
            // 70, a full one 0. The stack is already repaired when OnApply runs.
            stack.ChangeDurability(stack.MaxDurability - stack.Durability);
            OnApply(inventories, cell);
            return;
        }
        AddToInbox(isFree: false);
        ReportGain(pack);
    }

    /// <summary>A copy of an item's record that still names the item.</summary>
    internal static DurabilityInventoryStackData Snapshot(DurabilityInventoryStack stack)
    {
        var copy = (DurabilityInventoryStackData)DataUtil.DeepClone(DataToJsonGen.SerializeInheritedInventoryStackData, stack.GetData());
        // The instance id is set explicitly because FindItemInstance recognises the item by
        // nothing else.
        copy.InstanceId = stack.InstanceId;
        return copy;
    }

    protected virtual void OnApply(IInventories inventories, IInventoryCell cell) { }

    protected virtual ShopV2ItemRepairResult OnCalculateRepairResult(IInventories inventories, IInventoryCell cell) =>
        ShopV2ItemRepairResult.Repaired;

    private (DurabilityInventoryStack Stack, IInventories Inventories, IInventoryCell Cell)? FindItemInstance()
    {
        foreach (var inventories in World.GlobalMap.GetEveryInventory())
        {
            foreach (var cell in inventories.Cells)
            {
                // Stacks without durability are passed over, and the first match ends the search.
                if (cell.Stack is DurabilityInventoryStack stack && stack.InstanceId == StackInstanceId)
                    return (stack, inventories, cell);
            }
        }
        return null;
    }
}
