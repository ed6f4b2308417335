/*
 * Draws a quest's item rewards, checks whether they can be taken, and pays them at the start and
 * the finish. Init picks one stack collection for each end by index and, if the quest stores its
 * rewards, saves the stacks made from it; later calls rebuild stacks from that data or from the
 * index. The space checks only report, and the award methods do not repeat them: what finds no
 * room goes to the inbox through QuestRewardsHelper.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Story;

public sealed partial class Quest
{
    private const string RewardPlace = "quest_reward";

    public bool HasExtraReward => Description.ExtraFinishStackReward is not null;

    private AnalyticsProvider Analytics => _world.Providers.Analytics;

    /// <summary>Draws the rewards of a new quest; a loaded quest has them already.</summary>
    public void Init(double listedTs)
    {
        _data.ListedTs = listedTs;
        if (Description.StartStackRewards.Count > 0)
            _data.StartRewardIndex = _world.Randoms.EngineRange(0, Description.StartStackRewards.Count);
        if (Description.FinishStackRewards.Count > 0)
            _data.FinishRewardIndex = _world.Randoms.EngineRange(0, Description.FinishStackRewards.Count);
        if (!Description.StoreRewards)
            return;
        // Both indexes must be drawn by now, since the stacks are made from the collections they
        // select. This also replaces whatever the constructor's validation stored.
        StoreRewards(isStart: true);
        StoreRewards(isStart: false);
    }

    /// <summary>New stacks at every call, and unless the quest stores its rewards, a new draw.</summary>
    public List<IInventoryStack> GetStackRewards(bool isStart) =>
        Description.StoreRewards
            ? [.. GetStoredRewards(isStart).Select(MakeStack).OfType<IInventoryStack>()]
            : MakeStacksFromStackCollections(isStart);

    /// <summary>
    /// Made whether or not the extra is unlocked, so that it can be shown while locked;
    /// GetFinishStacks decides whether it is given.
    /// </summary>
    public List<IInventoryStack> GetExtraStackRewards() => MakeStacks(Description.ExtraFinishStackReward);

    /// <summary>
    /// Reports the first obstacle found, so the order of the tests decides which reason the player
    /// sees. A quest that is already active passes at once.
    /// </summary>
    public QuestRequirementResult GetStartInactivityReason()
    {
        var player = _world.Player;
        if (IsActive)
            return QuestRequirementResult.Ok;
        if (IsVipLocked && !player.Vips.Global.IsActive)
            return QuestRequirementResult.VipLock;
        if (Description.TakeRequirement?.Check(player, _world) == false)
            return QuestRequirementResult.Other;
        if (player.BattlepassLevel < Description.TakeRequiredLevel)
            return QuestRequirementResult.BpLevel;
        // The required quest must have been handed in; being complete is not enough.
        if (Description.TakeRequiredQuestId is { Length: > 0 } questId && !_world.QuestSystem.IsRewardCollected(questId))
            return QuestRequirementResult.Other;
        // Needs at least one unit, and takes none. A resource that the player's table does not
        // hold blocks nothing.
        if (player.Resources.TryGetValue(Description.TakeRequiredResource, out var resource) && resource.Amount < 1)
            return QuestRequirementResult.Other;
        // These stacks serve only to measure space; AwardOnStart makes its own.
        return CheckSpace(GetStackRewards(isStart: true), Description.StartReward);
    }

    /// <summary>
    /// Measures the finish stacks, with the extra one if unlocked, and FinishReward. It does not
    /// look at the list in Description.Rewards, nor at whether the quest is complete.
    /// </summary>
    public QuestRequirementResult GetRewardsInactivityReason() => CheckSpace(GetFinishStacks(), Description.FinishReward);

    /// <summary>
    /// Only sets the flag and pays nothing, so it has to come before AwardOnFinish for the extra
    /// stacks to be given.
    /// </summary>
    public void SetExtraRewardUnlocked()
    {
        if (IsExtraRewardUnlocked)
            return;
        _data.IsExtraRewardUnlocked = true;
        OnExtraRewardUnlocked?.Invoke(this);
    }

    /// <summary>
    /// Keeps no record of having paid: each call gives the start rewards again, so call it once per
    /// start.
    /// </summary>
    public void AwardOnStart()
    {
        Award(Description.StartReward, GetStackRewards(isStart: true), null);
        AwardProgress(Description.StartRewardExp, "quest_started", Description.StartRewardResource);
        Analytics.SendQuest("started", Id, string.Empty, 0);
    }

    /// <summary>Gives the rewards of a complete quest, once. Items that find no room in the backpack wait in the inbox.</summary>
    public void AwardOnFinish(Dictionary<string, string>? analyticParams = null)
    {
        if (!CanTakeRewards())
            return;
        // Set first: what is given may complete other quests, whose listeners must see this one as paid.
        _data.IsRewardCollected = true;
        Award(Description.FinishReward, GetFinishStacks(), analyticParams);
        AwardProgress(Description.FinishRewardExp, "quest_finished", Description.FinishRewardResource);
        foreach (var reward in Description.Rewards?.Rewards ?? [])
        {
            reward.Award(_world, Description.RewardToPlayerInventory, ShopV2InboxItemType.Quest_reward, RewardPlace, Id);
            Analytics.SendResourceGained(reward.GetClientAnalyticsResourceId(), reward.GetAmount(), RewardPlace, Id);
            if (reward is { CodexPet: { } pet, PetDnaAmount: > 0 and var dna })
                Analytics.SendMurvelSpecies(
                    AnalyticsMurvelSpeciesContext.FromDnaGained().UpdateDnaFields(pet, dna, RewardPlace, Id, _world));
        }
        // Subjects and listeners are told only after everything has been given, so they see the
        // player's new state.
        foreach (var subject in Subjects)
            subject.OnParentQuestSetRewardsCollected();
        OnRewardsCollected?.Invoke(this);
        // An operator event has already announced its finish in SetComplete; the others do so when
        // their rewards are collected.
        if (Description.Category != QuestCategory.OperatorEvent)
            Notification = QuestNotification.Finished;
    }

    private QuestRequirementResult CheckSpace(List<IInventoryStack> stacks, IReward? reward)
    {
        // One list serves both checks. If a single cell is empty and both a stack and the reward
        // need one, the stack reserves it and the reward then fails, giving FullInventory.
        List<IInventoryCell> reservedCells = [];
        return QuestRewardsHelper.CheckFreeSpace(_world, stacks, reservedCells)
            && QuestRewardsHelper.CheckFreeSpace(_world, reward, reservedCells)
            ? QuestRequirementResult.Ok
            : QuestRequirementResult.FullInventory;
    }

    private void Award(IReward? reward, List<IInventoryStack> stacks, Dictionary<string, string>? analyticParams)
    {
        if (reward is not null)
            Analytics.SendResourceGainedCustom(QuestRewardsHelper.Award(_world, reward), RewardPlace, Id, analyticParams);
        foreach (var stack in stacks)
        {
            // Read before the stack is added, because adding lowers its amount. Of 10 items with
            // room for 6, the stack is left with 4 for the inbox, yet analytics must report 10.
            int amount = stack.GetAmount();
            QuestRewardsHelper.AddStackRewardToInventory(_world, stack, ShopV2InboxItemType.Quest_reward);
            Analytics.SendResourceGained(stack, amount, RewardPlace, Id, analyticParams);
        }
    }

    private void AwardProgress(int exp, string expPlace, string resourceId)
    {
        var player = _world.Player;
        if (exp > 0)
            player.AddExp(exp, expPlace, Id, 1);
        if (resourceId.Length > 0)
            player.Resources[resourceId].Amount++;
    }

    /// <summary>
    /// Used by both the space check and the payment, so both count the extra reward under the same
    /// condition.
    /// </summary>
    private List<IInventoryStack> GetFinishStacks() =>
        [.. GetStackRewards(isStart: false), .. IsExtraRewardUnlocked ? GetExtraStackRewards() : []];

    /// <summary>
    /// Returns the quest data's own list, so clearing or filtering it changes what is saved.
    /// </summary>
    private List<InventoryStackData> GetStoredRewards(bool isStart) => isStart ? _data.StartRewardStacks : _data.FinishRewardStacks;

    private List<IInventoryStack> MakeStacksFromStackCollections(bool isStart)
    {
        var collections = isStart ? Description.StartStackRewards : Description.FinishStackRewards;
        int index = isStart ? _data.StartRewardIndex : _data.FinishRewardIndex;
        // The saved index may exceed what the design now offers: index 3 with 2 collections left
        // becomes 1, the last one.
        return collections.Count == 0 ? [] : MakeStacks(collections[Math.Clamp(index, 0, collections.Count - 1)]);
    }

    private List<IInventoryStack> MakeStacks(StackCollectionDescription? collection) =>
        collection is null ? [] : StackCollectionDescription.MakeStacksFromStackCollection(collection, _world);

    /// <summary>
    /// Null for a stack whose item is gone from the design; GetStackRewards filters it out and
    /// gives the rest.
    /// </summary>
    private IInventoryStack? MakeStack(InventoryStackData stored)
    {
        if (_world.References.InventoryStacks.TryGetValue(stored.Id ?? "", out var item))
            return InventoryStackFactory.CreateInventoryStack(item, stored, _world).Clone();
        GameLog.Error($"Quest reward stack not found. Quest: {Id}, Stack: {stored.Id}");
        return null;
    }

    private void StoreRewards(bool isStart)
    {
        var stored = GetStoredRewards(isStart);
        // Emptied first, so that a repeated call replaces the rewards and does not add to them.
        stored.Clear();
        stored.AddRange(MakeStacksFromStackCollections(isStart).Select(stack => stack.GetData()));
    }

    /// <summary>Drops stored rewards that the design no longer has, and draws anew when none is left.</summary>
    private void ValidateStoredRewards(bool isStart)
    {
        // Called from the constructor, hence before Init for a new quest, and needs Description,
        // _data and _world to be set.
        var stored = GetStoredRewards(isStart);
        bool isStored = Description.StoreRewards && (isStart ? Description.StartStackRewards : Description.FinishStackRewards).Count > 0;
        // Removes everything if the quest no longer stores rewards or has no collections for this
        // end.
        stored.RemoveAll(stack => !isStored || stack.Id is null || !_world.References.InventoryStacks.ContainsKey(stack.Id));
        // A list that is only partly lost stays as it is: of three stacks with one gone, two
        // remain. A redraw keeps the saved index and so uses the same collection.
        if (isStored && stored.Count == 0)
            StoreRewards(isStart);
    }
}
