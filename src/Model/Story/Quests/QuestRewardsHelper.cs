using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <summary>Checks that rewards fit, gives them so that nothing is lost, and lists them for the windows.</summary>
public static class QuestRewardsHelper
{
    /// <param name="reservedCells">Shared by several checks, so that no empty cell is counted twice.</param>
    public static bool CheckFreeSpace(World world, IEnumerable<IInventoryStack> stacks, List<IInventoryCell> reservedCells) =>
        stacks.All(stack => Fits(world, stack.Id, stack.GetAmount(), reservedCells));

    /// <summary>What goes to the inbox, and what is no item, always fits.</summary>
    public static bool CheckFreeSpace(World world, IReward? reward, List<IInventoryCell>? reservedCells = null)
    {
        reservedCells ??= [];
        return GetInfos(world, reward).TrueForAll(info => info.IsInbox || Fits(world, info.Id, info.Amount, reservedCells));
    }

    public static List<SingleRewardInfo> GetInfos(World world, IReward? reward) =>
        reward is null ? [] : RewardInfo.Create(reward, world).GetInfo();

    /// <summary>What a quest gives at its start or its end, but for its reward list.</summary>
    public static List<SingleRewardInfo> GetQuestRewardInfos(Quest quest, bool isFinish, World world)
    {
        var description = quest.Description;
        int exp = description.GetExpReward(world.Player.CheckMaxLevel(), !isFinish);
        var extras = isFinish ? quest.GetExtraStackRewards().ConvertAll(GetInfo) : [];
        if (!quest.IsExtraRewardUnlocked)
            extras.ForEach(info => info.SetIsLocked());
        return
        [
            .. GetInfos(world, isFinish ? description.FinishReward : description.StartReward),
            .. quest.GetStackRewards(!isFinish).Select(GetInfo),
            .. GetInfos(world, exp > 0 ? new ExperienceReward(exp) : null),
            .. extras,
        ];

        SingleRewardInfo GetInfo(IInventoryStack stack)
        {
            var info = SingleRewardInfo.ForItem(stack.GetDescription(), stack.GetAmount(), isInbox: false, world);
            info.StatsInfo = new StatsRewardInfo(stack.GetData().Stats, stack.GetData().Flucts);
            return info;
        }
    }

    /// <summary>Awards to the player; items that find no room wait in the inbox.</summary>
    internal static IRewardResult Award(World world, IReward reward, ShopV2InboxItemType itemType = ShopV2InboxItemType.Quest_reward)
    {
        var result = reward.Award(world.Player, world);
        KeepRest(result);
        return result;

        void KeepRest(IRewardResult part)
        {
            if (part is LimitedInventoryStackRewardResult { RestAmount: > 0 } limited)
                world.Player.ShopInbox.Add(limited.StackId, limited.RestAmount, null, itemType);
            (part as CompositeRewardResult)?.RewardResults.ForEach(KeepRest);
        }
    }

    /// <summary>Puts a stack into the backpack and what is left of it into the inbox.</summary>
    internal static void AddStackRewardToInventory(World world, IInventoryStack stack, ShopV2InboxItemType itemType)
    {
        int taken = stack.GetAmount();
        if (!world.Player.Character.Inventories.Add(stack))
        {
            taken -= stack.GetAmount();
            world.Player.ShopInbox.Add(stack, itemType);
        }
        if (taken > 0)
            world.WorldEventBus.SendStackTaken(stack.Id, taken);
    }

    private static bool Fits(World world, string itemId, int amount, List<IInventoryCell> reservedCells) =>
        !world.References.InventoryStacks.TryGetValue(itemId, out var item)
        || world.Player.Character.Inventories.StackAmountFreeSpace(amount, item, reservedCells) >= amount;
}
