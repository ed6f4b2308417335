/*
 * Asks for the gold of one module, named by building index and slot id.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class GetGoldRequest : ClanRequestBase
{
    [Key(0)] public string? BuildingIndex;
    [Key(1)] public string? SlotId;
}
