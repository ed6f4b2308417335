/*
 * Holds the base that an assault is fought over: a seed, its buildings, the attackers who are done
 * and a list of cell words. Buildings and attackers convert themselves, both for JSON and for the
 * network type.
 */
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The copy of a clan's base that an assault is fought over.</summary>
public sealed class MockLocationData
{
    public MockLocationData()
    {
    }

    public MockLocationData(RawNode json)
    {
        LocationSeed = json.GetInt("location_seed");
        Buildings = json.GetNode("buildings").ReadMap(building => new MockBuildingPvPData(building));
        Attackers = json.GetNode("attackers").ReadMap(attacker => new MockCharacterData(attacker));
        // The order of this list matters, because ToData takes an entry's position as its column.
        CellsWithoutDecors = json.GetLongList("cells_without_decor");
    }

    public int LocationSeed { get; set; }

    /// <summary>By their index in the clan's own base.</summary>
    public Dictionary<string, MockBuildingPvPData> Buildings { get; } = [];

    /// <summary>Those whose attack is over, by member uid.</summary>
    public Dictionary<string, MockCharacterData> Attackers { get; } = [];

    /// <inheritdoc cref="MockBuilderData.CellsWithoutDecors"/>
    public List<long> CellsWithoutDecors { get; } = [];

    public RawNode ToJson() => new()
    {
        ["location_seed"] = LocationSeed,
        ["buildings"] = Buildings.WriteMap(building => building.ToJson()),
        ["attackers"] = Attackers.WriteMap(attacker => attacker.ToJson()),
        ["cells_without_decor"] = CellsWithoutDecors.ToList(),
    };

    /// <summary>
    /// Each word is paired with its position, so [5, 0, 9] becomes (0, 5), (1, 0), (2, 9). The
    /// column is a byte, which tells at most 256 entries apart.
    /// </summary>
    public LocationPvPData ToData() => new()
    {
        LocationSeed = LocationSeed,
        Buildings = Buildings.ToPairs(building => building.ToData()),
        Attackers = Attackers.ToPairs(attacker => attacker.ToData()),
        CellsWithoutDecors = CellsWithoutDecors.Select((word, column) => KeyValuePair.Create((byte)column, word)).ToList(),
    };
}
