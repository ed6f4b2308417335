using MessagePack;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Shared.Network.Clans.PvP;

/// <summary>The base under attack.</summary>
[MessagePackObject]
public sealed class LocationPvPData
{
    [Key(0)] public int LocationSeed;

    /// <summary>By building index.</summary>
    [Key(1)] public IEnumerable<KeyValuePair<string, BuildingPvPData>>? Buildings;

    /// <summary>By member id.</summary>
    [Key(2)] public IEnumerable<KeyValuePair<string, CharacterData>>? Attackers;

    /// <summary>Words of the site's cleared cells, by their position.</summary>
    [Key(3)] public IEnumerable<KeyValuePair<byte, long>>? CellsWithoutDecors;
}
