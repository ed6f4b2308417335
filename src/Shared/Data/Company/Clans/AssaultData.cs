using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>An assault on another clan's base.</summary>
public sealed class AssaultData
{
    [JsonName("id")] public string? Id;

    /// <summary>Where the base stands on the player's map.</summary>
    [JsonName("global_map_slot_index")] public int GlobalMapSlotIndex;

    [JsonName("assault_start_ts")] public double AssaultStartTs;
    [JsonName("is_revenge")] public bool IsRevenge;

    /// <summary>The clan under attack.</summary>
    [JsonName("clan_info")] public ClanInfoData? ClanInfo;

    [JsonName("is_attack_in_progress")] public bool IsAttackInProgress;
    [JsonName("is_my_attack_in_progress")] public bool IsMyAttackInProgress;
    [JsonName("is_player_died")] public bool IsPlayerDied;
    [JsonName("is_already_attacked")] public bool IsAlreadyAttacked;
    [JsonName("is_changes_delivered")] public bool IsChangesDelivered;
    [JsonName("is_notified")] public bool IsNotified;

    /// <summary>The building whose drag box the player stole.</summary>
    [JsonName("dragbox_steal_building_index")] public string? DragboxStealBuildingIndex;

    [JsonName("attackers_count")] public int AttackersCount;

    /// <summary>Attacking now.</summary>
    [JsonName("attack_member_uids")] public List<string> AttackMemberUids = [];

    [JsonName("finish_attack_member_uids")] public List<string> FinishAttackMemberUids = [];
    [JsonName("gold_reward")] public GoldRewardData? GoldReward;
}
