using Murvel.Model.Core;

namespace Murvel.Model.Items;

/// <summary>A box in an inventory that gives a reward when it is opened.</summary>
public sealed class RewardBox(IReward reward, IInventories inventories, IInventoryStack stack, World world)
{
    /// <summary>Draws what is in it, uses one box up and gives the player the contents.</summary>
    /// <returns>The contents; null, and nothing has happened, if their items find no room.</returns>
    public List<IReward>? Open()
    {
        var contents = reward.CalculateRewards(world.Player, world);
        List<IInventoryCell> reserved = [];
        if (!contents.OfType<InventoryStackReward>().All(item => HasRoom(item, reserved)))
            return null;

        if (stack is LimitedInventoryStack { Amount: > 1 } several)
            several.ChangeAmount(-1);
        else
            inventories.RemoveStack(stack);
        foreach (var one in contents)
            world.Providers.Analytics.SendResourceGained(one.Award(world.Player, world), "lootbox", stack.GetDescription().Id);
        return contents;
    }

    private bool HasRoom(InventoryStackReward item, List<IInventoryCell> reserved)
    {
        int amount = item.GetAmount(world.Player, world);
        return InventoryStackReward.GetInventories(world.Player)
            .StackAmountFreeSpace(amount, world.References.InventoryStacks[item.Stack], reserved) >= amount;
    }
}
