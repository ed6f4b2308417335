/*
 * Asks to upgrade one building; the index alone identifies it.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class UpgradeBuildingRequest : ClanRequestBase
{
    [Key(0)] public string? BuildingIndex;
}
