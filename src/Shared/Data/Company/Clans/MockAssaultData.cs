using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;
using ClanInfo = Murvel.Shared.Network.Clans.ClanInfoData;

namespace Murvel.Shared.Data;

/// <summary>A raid that lies in a file, in place of a server.</summary>
public sealed class MockAssaultData
{
    [JsonName("id")] public string? Id;

    /// <summary>Where the grounds stand on the attackers' map.</summary>
    [JsonName("global_map_index")] public int GlobalMapSlotIndex;

    [JsonName("assault_start_ts")] public double AssaultStartTs;
    [JsonName("is_revenge")] public bool IsRevenge;

    /// <summary>The clan under attack.</summary>
    [JsonName("clan_info")] public ClanInfo ClanInfo = new();

    [JsonName("location")] public MockLocationData Location = new();
    [JsonName("is_attack_in_progress")] public bool IsAttackInProgress;
    [JsonName("is_my_attack_in_progress")] public bool IsMyAttackInProgress;

    /// <summary>Uids of all members who may attack.</summary>
    [JsonName("active_attackers")] public List<string> ActiveAttackers = [];

    public AssaultPvPData ToMessage() => new()
    {
        Id = Id,
        GlobalMapSlotIndex = GlobalMapSlotIndex,
        ClanInfo = ClanInfo,
        Location = Location.ToMessage(),
        AssaultInfo = new AssaultInfo
        {
            IsAttackInProgress = IsAttackInProgress,
            ActiveAttackers = ActiveAttackers.ToList(),
            AssaultStartTs = AssaultStartTs,
            IsRevenge = IsRevenge,
        },
    };
}
