using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class StateResponse : ClanResponseBase
{
    /// <summary>By building index.</summary>
    [Key(1)] public IEnumerable<KeyValuePair<string, BuildingState>>? Buildings;

    /// <summary>By user id.</summary>
    [Key(2)] public IEnumerable<KeyValuePair<string, int>>? UserSaveRevisions;

    /// <summary>Words of the site's cleared cells, by their position.</summary>
    [Key(3)] public IEnumerable<KeyValuePair<byte, long>>? CellsWithoutDecors;

    [Key(4)] public int LocationSeed;
    [Key(5)] public int SiteRevision;

    /// <summary>Buildings that are not listed are gone.</summary>
    [Key(6)] public bool IsFullState;
}
