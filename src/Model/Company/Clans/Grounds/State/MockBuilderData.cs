using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>
/// The grounds of a clan, as whoever plays the clan server keeps them: the game server in its database, the stand-in for tests in a
/// file of its own. <see cref="ClanGroundsRules"/> changes them.
/// </summary>
public sealed class MockBuilderData
{
    public MockBuilderData()
    {
    }

    public MockBuilderData(RawNode json)
    {
        Buildings = json.TryGetNode("buildings").ReadMap(building => new MockBuildingData(building));
        Defenders = json.TryGetNode("defenders").ReadMap(defender => new MockCharacterData(defender));
        CellsWithoutDecors = json.GetLongList("cells_without_decor");
        LocationSeed = json.GetInt("location_seed");
        ClanUid = json.GetString("clan_uid");
        SiteRevision = json.GetInt("site_revision");
        IsInClan = json.GetBool("is_in_clan");
        TestFailRequests = json.GetBool("test_fail_requests");
        TestRefund = json.GetBool("test_refund");
        MineTs = json.GetDouble("mine_ts");
        CarriedTs = json.GetDouble("carried_ts");
    }

    /// <summary>Those who left their post, by member uid; they take their equipment along to the next.</summary>
    public Dictionary<string, MockCharacterData> Defenders { get; } = [];

    /// <summary>By the index that the client gave them.</summary>
    public Dictionary<string, MockBuildingData> Buildings { get; } = [];

    /// <summary>A word for each column of the site, with a bit for each row.</summary>
    public List<long> CellsWithoutDecors { get; } = [];

    public int LocationSeed { get; set; }

    /// <summary>Whose grounds they are.</summary>
    public string? ClanUid { get; set; }

    public int SiteRevision { get; set; }

    public bool IsInClan { get; set; }

    /// <summary>A switch for tests: requests fail.</summary>
    public bool TestFailRequests { get; set; }

    /// <summary>A switch for tests: whatever is brought is given back.</summary>
    public bool TestRefund { get; set; }

    /// <summary>Up to when the mine's yield is booked, in seconds.</summary>
    public double MineTs { get; set; }

    /// <summary>Up to when its gold was carried to the safe, in seconds.</summary>
    public double CarriedTs { get; set; }

    public RawNode ToJson() => new()
    {
        ["buildings"] = Buildings.WriteMap(building => building.ToJson()),
        ["defenders"] = Defenders.WriteMap(defender => defender.ToJson()),
        ["cells_without_decor"] = CellsWithoutDecors.ToList(),
        ["location_seed"] = LocationSeed,
        ["clan_uid"] = ClanUid,
        ["site_revision"] = SiteRevision,
        ["is_in_clan"] = IsInClan,
        ["test_fail_requests"] = TestFailRequests,
        ["test_refund"] = TestRefund,
        ["mine_ts"] = MineTs,
        ["carried_ts"] = CarriedTs,
    };

    public StateResponse ToData() => new()
    {
        LocationSeed = LocationSeed,
        CellsWithoutDecors = CellsWithoutDecors.Select((word, column) => KeyValuePair.Create((byte)column, word)).ToList(),
        Buildings = Buildings.ToPairs(building => building.ToData()),
        SiteRevision = SiteRevision,
    };
}
