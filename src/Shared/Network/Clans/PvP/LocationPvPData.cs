using MessagePack;
using Murvel.Shared.Serialization;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Shared.Network.Clans.PvP;

/// <summary>The base under attack.</summary>
[MessagePackObject]
public sealed class LocationPvPData
{
    [Key(0), JsonName("location_seed")] public int LocationSeed;

    /// <summary>By building index.</summary>
    [Key(1), JsonName("buildings"), MessagePackFormatter(typeof(PairsFormatter<string, BuildingPvPData>))]
    public Dictionary<string, BuildingPvPData> Buildings = [];

    /// <summary>By member id.</summary>
    [Key(2), JsonName("attackers"), MessagePackFormatter(typeof(PairsFormatter<string, CharacterData>))]
    public Dictionary<string, CharacterData> Attackers = [];

    /// <summary>Words of the site's cleared cells, by their position.</summary>
    [Key(3)] public IEnumerable<KeyValuePair<byte, long>>? CellsWithoutDecors;
}
