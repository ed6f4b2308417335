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
