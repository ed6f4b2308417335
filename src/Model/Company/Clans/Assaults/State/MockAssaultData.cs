using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>
/// An assault with its copy of the enemy's base, as whoever plays the clan server keeps it. <see cref="AssaultRules"/> change it.
/// </summary>
public sealed class MockAssaultData
{
    public MockAssaultData()
    {
    }

    public MockAssaultData(RawNode json)
    {
        Id = json.GetString("id");
        GlobalMapSlotIndex = json.GetInt("global_map_index");
        AssaultStartTs = json.GetDouble("assault_start_ts");
        IsRevenge = json.GetBool("is_revenge");
        ClanInfo = new MockClanInfoData(json.GetNode("clan_info"));
        Location = new MockLocationData(json.GetNode("location"));
        IsAttackInProgress = json.GetBool("is_attack_in_progress");
        IsMyAttackInProgress = json.GetBool("is_my_attack_in_progress");
        ActiveAttackers = json.GetStringList("active_attackers");
        AttackStartTs = json.GetDouble("attack_start_ts");
        EnteredAttackers = json.GetStringList("entered_attackers");
        GrantedGoldReward = json.GetInt("granted_gold_reward");
        MaxGoldReward = json.GetInt("max_gold_reward");
    }

    public string? Id { get; set; }

    /// <summary>Where the base stands on the attackers' map.</summary>
    public int GlobalMapSlotIndex { get; set; }

    public double AssaultStartTs { get; set; }

    public bool IsRevenge { get; set; }

    /// <summary>The clan under attack.</summary>
    public MockClanInfoData? ClanInfo { get; set; }

    public MockLocationData? Location { get; set; }

    /// <summary>A member is in the base.</summary>
    public bool IsAttackInProgress { get; set; }

    public bool IsMyAttackInProgress { get; set; }

    /// <summary>Uids of all members who may attack.</summary>
    public List<string>? ActiveAttackers { get; set; }

    /// <summary>When the last attacker entered.</summary>
    public double AttackStartTs { get; set; }

    /// <summary>Uids of those who have entered, in their order.</summary>
    public List<string> EnteredAttackers { get; } = [];

    /// <summary>What the attackers get at its end.</summary>
    public int GrantedGoldReward { get; set; }

    public int MaxGoldReward { get; set; }

    public RawNode ToJson() => new()
    {
        ["id"] = Id,
        ["global_map_index"] = GlobalMapSlotIndex,
        ["assault_start_ts"] = AssaultStartTs,
        ["is_revenge"] = IsRevenge,
        ["clan_info"] = ClanInfo?.ToJson(),
        ["location"] = Location?.ToJson(),
        ["is_attack_in_progress"] = IsAttackInProgress,
        ["is_my_attack_in_progress"] = IsMyAttackInProgress,
        ["active_attackers"] = ActiveAttackers?.ToList(),
        ["attack_start_ts"] = AttackStartTs,
        ["entered_attackers"] = EnteredAttackers.ToList(),
        ["granted_gold_reward"] = GrantedGoldReward,
        ["max_gold_reward"] = MaxGoldReward,
    };

    public AssaultPvPData ToData() => new()
    {
        Id = Id,
        GlobalMapSlotIndex = GlobalMapSlotIndex,
        ClanInfo = ClanInfo?.ToData(),
        Location = Location?.ToData(),
        AssaultInfo = new AssaultInfo
        {
            GrantedGoldReward = GrantedGoldReward,
            MaxGoldReward = MaxGoldReward,
            IsAttackInProgress = IsAttackInProgress,
            ActiveAttackers = ActiveAttackers?.ToList(),
            AssaultStartTs = AssaultStartTs,
            IsRevenge = IsRevenge,
        },
    };
}
