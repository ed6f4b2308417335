using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;
using Defender = Murvel.Shared.Network.Clans.Building.CharacterData;

namespace Murvel.Shared.Data;

/// <summary>The grounds of a clan that lie in a file, in place of a server. What is on them is kept as it is sent.</summary>
public sealed class MockBuilderData
{
    /// <summary>By the index that the client gave them.</summary>
    [JsonName("buildings")] public Dictionary<string, BuildingState> Buildings = [];

    /// <summary>Those who left their post, by member uid; they take their equipment along to the next.</summary>
    [JsonName("defenders")] public Dictionary<string, Defender> Defenders = [];

    /// <inheritdoc cref="ClanGroundsData.CellsWithoutDecors"/>
    [JsonName("cells_without_decor")] public List<long> CellsWithoutDecors = [];

    [JsonName("location_seed")] public int LocationSeed;

    /// <summary>Of the player whose grounds they are.</summary>
    [JsonName("clan_uid")] public string? ClanUid;

    [JsonName("site_revision")] public int SiteRevision;
    [JsonName("is_in_clan")] public bool IsInClan;

    /// <summary>A switch for tests: requests fail.</summary>
    [JsonName("test_fail_requests")] public bool TestFailRequests;

    /// <summary>A switch for tests: whatever is brought is given back.</summary>
    [JsonName("test_refund")] public bool TestRefund;

    public StateResponse ToMessage() => new()
    {
        LocationSeed = LocationSeed,
        CellsWithoutDecors = ClanGroundsData.ToMask(CellsWithoutDecors),
        Buildings = Buildings.ToList(),
        SiteRevision = SiteRevision,
    };
}
