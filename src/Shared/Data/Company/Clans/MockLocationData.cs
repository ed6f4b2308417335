/*
 * Holds the state of clan grounds under attack in saveable form and turns it into the matching
 * network message. Cells without decor stay a plain list here and become a mask only when
 * ToMessage runs.
 */
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;
using Character = Murvel.Shared.Network.Clans.Building.CharacterData;

namespace Murvel.Shared.Data;

/// <summary>The grounds under attack.</summary>
public sealed class MockLocationData
{
    [JsonName("location_seed")] public int LocationSeed;

    /// <summary>By their index.</summary>
    [JsonName("buildings")] public Dictionary<string, BuildingPvPData> Buildings = [];

    /// <summary>By member uid.</summary>
    [JsonName("attackers")] public Dictionary<string, Character> Attackers = [];

    /// <inheritdoc cref="ClanGroundsData.CellsWithoutDecors"/>
    [JsonName("cells_without_decor")] public List<long> CellsWithoutDecors = [];

    /// <summary>
    /// Hands over the same Buildings and Attackers instances, not copies made here; only the cell
    /// list is converted.
    /// </summary>
    public LocationPvPData ToMessage() => new()
    {
        LocationSeed = LocationSeed, Buildings = Buildings, Attackers = Attackers, CellsWithoutDecors = ClanGroundsData.ToMask(CellsWithoutDecors),
    };
}
