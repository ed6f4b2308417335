using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>What came of reaching for a building's reward.</summary>
public enum RewardBuildingAnswer
{
    Taken,
    NotReady,
    NoRoom,
}

/// <summary>A building that gives a reward after every cooldown.</summary>
[TypeKey<BuildingModel>("reward_building")]
public sealed class RewardBuildingBuildingModel : CollectionBuildingModel
{
    private readonly RewardBuildingBuildingData _data;
    private readonly World _world;

    public RewardBuildingBuildingModel(
        RewardBuildingBuildingDescription description, string instanceId, RewardBuildingBuildingData data, World world)
        : base(description, instanceId, data, world)
    {
        Description = description;
        _data = data;
        _world = world;
    }

    /// <summary>Says whether a reward can be taken now.</summary>
    public event Action<bool>? OnRewardStateChanged;

    public new RewardBuildingBuildingDescription Description { get; }

    private double Now => _world.TsNow.Now;

    public bool IsAvailable() => Description.RewardStartTs <= Now && Now <= Description.RewardEndTs;

    /// <summary>The reward that was growing when the season ended can still be taken.</summary>
    public bool CanTakeReward() => GetTakeRewardCooldown() == 0 && (IsAvailable() || _data.RewardTimerTs <= Description.RewardEndTs);

    public double GetTakeRewardCooldown() => Math.Max(Description.RewardCooldown - (Now - _data.RewardTimerTs), 0);

    /// <summary>Gives the player the reward, if it is ready and all of it fits into the bag.</summary>
    public RewardBuildingAnswer CollectReward()
    {
        var reward = _world.References.Rewards.GetValueOrDefault(Description.RewardId)?.Reward;
        if (reward is null || !QuestRewardsHelper.CheckFreeSpace(_world, reward))
            return RewardBuildingAnswer.NoRoom;
        if (!TakeReward())
            return RewardBuildingAnswer.NotReady;

        _world.Providers.Analytics.SendResourceGained(reward.Award(_world.Player, _world), $"{Description.Id}_reward", "");
        return RewardBuildingAnswer.Taken;
    }

    /// <summary>Starts the cooldown. On true the caller grants the reward.</summary>
    public bool TakeReward()
    {
        if (!CanTakeReward())
            return false;

        _data.RewardTimerTs = Now;
        OnRewardStateChanged?.Invoke(CanTakeReward());
        return true;
    }
}
