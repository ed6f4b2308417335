using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class QuestData
{
    [JsonName("is_complete")] public bool IsComplete;
    [JsonName("is_active")] public bool IsActive;
    [JsonName("is_canceled")] public bool IsCanceled;
    [JsonName("is_reward_collected")] public bool IsRewardCollected;
    [JsonName("is_extra_reward_unlocked")] public bool IsExtraRewardUnlocked;

    /// <summary>The player has seen the latest change.</summary>
    [JsonName("is_noted")] public bool IsNoted;

    [JsonName("is_vip_locked")] public bool IsVipLocked;
    [JsonName("is_location_locked")] public bool IsLocationLocked;
    [JsonName("bound_location_id")] public string? BoundLocationId;

    /// <summary>The <see cref="QuestNotification"/> still to show.</summary>
    [JsonName("notification")] public int Notification;

    /// <summary>Which variant of the reward was drawn.</summary>
    [JsonName("start_reward_index")] public int StartRewardIndex;

    [JsonName("finish_reward_index")] public int FinishRewardIndex;
    [JsonName("is_tracked")] public bool IsTracked;

    /// <summary>Null unless the quest came from a board.</summary>
    [JsonName("pool_id")] public string? PoolId;

    [JsonName("preserved")] public bool Preserved;
    [JsonName("start_ts")] public double ActivateTs;

    /// <summary>When the quest was created or put on a board.</summary>
    [JsonName("listed_ts")] public double ListedTs;

    /// <summary>In the order of the quest's design.</summary>
    [JsonName("subjects")] public List<QuestSubjectData> Subjects = [];

    [JsonName("start_reward_stacks")] public List<InventoryStackData> StartRewardStacks = [];
    [JsonName("finish_reward_stacks")] public List<InventoryStackData> FinishRewardStacks = [];
}
