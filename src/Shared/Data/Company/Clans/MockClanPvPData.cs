using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A clan's raids that lie in a file, in place of a server.</summary>
public sealed class MockClanPvPData
{
    [JsonName("revision")] public int Revision;

    /// <summary>Of the player whose state it is.</summary>
    [JsonName("clan_uid")] public string? ClanUid;

    [JsonName("active_assaults")] public List<MockAssaultData> ActiveAssaults = [];

    /// <summary>All that was ever carried off.</summary>
    [JsonName("stolen_resources")] public Dictionary<string, int> StolenResources = [];

    /// <summary>A switch for tests: requests fail.</summary>
    [JsonName("test_fail_requests")] public bool TestFailRequests;

    /// <summary>A <see cref="ClanPvPMatchmakingState"/>.</summary>
    [JsonName("matchmaking_state")] public int MatchmakingState;

    [JsonName("assaults_limit_info")] public AssaultsLimitInfo AssaultsLimitInfo = new();

    public ClanPvPInfoData ToMessage() => new()
    {
        Revision = Revision,
        ActiveAssaults = ActiveAssaults.ConvertAll(static assault => assault.ToMessage()),
        PvPMatchmakingState = (ClanPvPMatchmakingState)MatchmakingState,
        AssaultsLimitInfo = AssaultsLimitInfo,
    };
}
