/*
 * Is the root of a clan's saved assault state: the running assaults, the total of stolen
 * resources, the daily limit and the matchmaking state. The constructor reads the whole tree from
 * JSON and ToJson writes it back, each nested object handling its own node. ToData makes the
 * smaller view of it that is sent as ClanPvPInfoData.
 */
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>A clan's assaults, as the stand-in for the clan server keeps them in a file.</summary>
public sealed class MockClanPvPData
{
    public MockClanPvPData()
    {
    }

    public MockClanPvPData(RawNode json)
    {
        Revision = json.GetInt("revision");
        ClanUid = json.GetString("clan_uid");
        ActiveAssaults = json.GetNodeList("active_assaults").ConvertAll(assault => new MockAssaultData(assault));
        var stolen = json.TryGetNode("stolen_resources");
        StolenResources = stolen.ToDictionary(entry => entry.Key, entry => stolen.GetInt(entry.Key));
        AssaultsLimitInfo = new MockAssaultLimitInfo(json.TryGetNode("assaults_limit_info"));
        TestFailRequests = json.GetBool("test_fail_requests");
        // The state is saved as its number and cast back without a check, so renumbering the enum
        // would change the meaning of files already saved.
        MatchmakingState = (ClanPvPMatchmakingState)json.GetInt("matchmaking_state");
    }

    public int Revision { get; set; }

    /// <summary>Of the player whose state it is.</summary>
    public string? ClanUid { get; set; }

    /// <summary>
    /// The list can't be replaced from outside, only changed in place.
    /// </summary>
    public List<MockAssaultData> ActiveAssaults { get; } = [];

    /// <summary>All that was ever carried off.</summary>
    public Dictionary<string, int> StolenResources { get; } = [];

    public MockAssaultLimitInfo AssaultsLimitInfo { get; } = new();

    /// <summary>A switch for tests: requests fail.</summary>
    public bool TestFailRequests { get; set; }

    public ClanPvPMatchmakingState MatchmakingState { get; set; }

    public RawNode ToJson() => new()
    {
        ["revision"] = Revision,
        ["clan_uid"] = ClanUid,
        ["active_assaults"] = ActiveAssaults.ConvertAll(assault => assault.ToJson()),
        ["stolen_resources"] = StolenResources.ToDictionary(),
        ["test_fail_requests"] = TestFailRequests,
        ["matchmaking_state"] = (int)MatchmakingState,
        ["assaults_limit_info"] = AssaultsLimitInfo.ToJson(),
    };

    /// <summary>
    /// ClanUid, StolenResources and TestFailRequests are left out, so they don't reach the receiver
    /// by this way.
    /// </summary>
    public ClanPvPInfoData ToData() => new()
    {
        Revision = Revision,
        ActiveAssaults = ActiveAssaults.ConvertAll(assault => assault.ToData()),
        PvPMatchmakingState = MatchmakingState,
        AssaultsLimitInfo = AssaultsLimitInfo.ToData(),
    };
}
