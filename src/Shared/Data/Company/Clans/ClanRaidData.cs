using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;
using ClanInfo = Murvel.Shared.Network.Clans.ClanInfoData;

namespace Murvel.Shared.Data;

/// <summary>A raid with its copy of the enemy's grounds, as the server of the clans keeps it.</summary>
public sealed class ClanRaidData
{
    [JsonName("id")] public string? Id;

    /// <summary>Where the grounds stand on the attackers' map.</summary>
    [JsonName("global_map_index")] public int GlobalMapSlotIndex;

    [JsonName("assault_start_ts")] public double AssaultStartTs;
    [JsonName("is_revenge")] public bool IsRevenge;

    /// <summary>The clan under attack, as it was when the raid began.</summary>
    [JsonName("clan_info")] public ClanInfo ClanInfo = new();

    [JsonName("location")] public LocationPvPData Location = new();

    /// <inheritdoc cref="ClanGroundsData.CellsWithoutDecors"/>
    [JsonName("cells_without_decor")] public List<long> CellsWithoutDecors = [];

    /// <summary>A member is in the grounds.</summary>
    [JsonName("is_attack_in_progress")] public bool IsAttackInProgress;

    [JsonName("is_my_attack_in_progress")] public bool IsMyAttackInProgress;

    /// <summary>Uids of all members who may attack.</summary>
    [JsonName("active_attackers")] public List<string> ActiveAttackers = [];

    /// <summary>When the last attacker entered.</summary>
    [JsonName("attack_start_ts")] public double AttackStartTs;

    /// <summary>Uids of those who have entered, in their order.</summary>
    [JsonName("entered_attackers")] public List<string> EnteredAttackers = [];

    /// <summary>What the attackers get at its end.</summary>
    [JsonName("granted_gold_reward")] public int GrantedGoldReward;

    [JsonName("max_gold_reward")] public int MaxGoldReward;

    public AssaultPvPData ToMessage()
    {
        Location.CellsWithoutDecors = ClanGroundsData.ToMask(CellsWithoutDecors);
        return new()
        {
            Id = Id,
            GlobalMapSlotIndex = GlobalMapSlotIndex,
            ClanInfo = ClanInfo,
            Location = Location,
            AssaultInfo = new AssaultInfo
            {
                GrantedGoldReward = GrantedGoldReward,
                MaxGoldReward = MaxGoldReward,
                IsAttackInProgress = IsAttackInProgress,
                ActiveAttackers = ActiveAttackers,
                AssaultStartTs = AssaultStartTs,
                IsRevenge = IsRevenge,
            },
        };
    }
}
