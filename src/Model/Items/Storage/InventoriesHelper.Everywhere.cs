using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Items;

public static partial class InventoriesHelper
{
    public static DurabilityInventoryStack? FindStackByInstanceId(World? world, int instanceId) =>
        world?.GlobalMap?.GetEveryInventory()
            .SelectMany(inventories => inventories.GetAllStacks())
            .OfType<DurabilityInventoryStack>()
            .FirstOrDefault(stack => stack.InstanceId == instanceId);

    public static void RemoveStacksEverywhere(World world, List<string> targetStacks) =>
        ReplaceStacksEverywhere(world, targetStacks, null, null, null, out _);

    /// <summary>Takes items out of all inventories, the warehouses at home and the inbox, and sends compensation to the inbox.</summary>
    /// <param name="replaceStacks">What each item is compensated with, by position; an item without an entry gets nothing.</param>
    /// <param name="replaceStackAmounts">How many of those for each item; 1 without an entry.</param>
    public static void ReplaceStacksEverywhere(
        World world,
        List<string> targetStacks,
        List<string>? replaceStacks,
        List<float>? replaceStackAmounts,
        string? migrationId,
        out bool stacksAddedToInbox)
    {
        stacksAddedToInbox = false;
        for (int i = 0; i < targetStacks.Count; i++)
        {
            float factor = i < replaceStackAmounts?.Count ? replaceStackAmounts[i] : 1;
            int amount = MathF.Ceiling(factor * RemoveEverywhere(world, targetStacks[i])).ToIntOrMin();
            if (amount <= 0 || replaceStacks?.ElementAtOrDefault(i) is not { Length: > 0 } replacement)
                continue;

            world.Player.ShopInbox.Add(replacement, amount, null, ShopV2InboxItemType.Compensation, migrationId: migrationId);
            stacksAddedToInbox = true;
        }
    }

    /// <summary>Takes the stacks of an item, or those with a value of a stat, or those with both, out of every inventory.</summary>
    public static void WipeStacks(World world, string? stackId, bool includingPlayer, string? statId = null, float statValue = 0)
    {
        foreach (var inventories in world.GlobalMap.GetEveryInventory())
        {
            if (includingPlayer || inventories != world.Player.Character.Inventories && inventories != world.Player.Character.Equip)
                WipeStacks(inventories, stackId, statId, statValue);
        }
    }

    /// <inheritdoc cref="WipeStacks(World, string?, bool, string?, float)"/>
    public static void WipeStacks(IInventories inventories, string? stackId, string? statId = null, float statValue = 0)
    {
        if (string.IsNullOrEmpty(stackId) && string.IsNullOrEmpty(statId))
            throw new ApplicationException("WipeStacks empty argument");

        foreach (var cell in inventories.Cells)
        {
            if (cell.Stack is { } stack && (string.IsNullOrEmpty(stackId) || stack.Id == stackId)
                && (string.IsNullOrEmpty(statId) || IsNearly(stack.GetStat(statId), statValue)))
                cell.Remove();
        }
    }

    private static bool IsNearly(float a, float b) =>
        MathF.Abs(a - b) <= MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);

    private static int RemoveEverywhere(World world, string stackId)
    {
        int total = 0;
        foreach (var inventories in world.GlobalMap.GetEveryInventory())
            total += inventories.RemoveStackAmount(stackId, inventories.StackAmount(stackId));

        total += world.GlobalMap.HomeBuilder?.StorageInventories.Warehouses.RemoveAll(world.References.InventoryStacks[stackId]) ?? 0;
        total += world.Player.ShopInbox.GetStackAmount(stackId, countInbox: true, countMailbox: true);
        world.Player.ShopInbox.RemoveItems(stackId);
        return total;
    }
}
