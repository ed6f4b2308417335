using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>Revisions by which the client tells what it lacks of the clan base.</summary>
[MessagePackObject]
public sealed class ClanBaseInfoData
{
    /// <summary>By building index.</summary>
    [Key(0)] public IEnumerable<KeyValuePair<string, int>>? BuildingsRevision;

    [Key(1)] public int SiteRevision;
}
