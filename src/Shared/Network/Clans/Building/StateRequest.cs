/*
 * Asks for building states by index and, by a separate flag, for site data; StateResponse has
 * fields for both.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class StateRequest : ClanRequestBase
{
    /// <summary>Empty asks for all.</summary>
    [Key(0)] public List<string>? BuildingIndexes;

    [Key(1)] public bool RequestSiteData;
}
