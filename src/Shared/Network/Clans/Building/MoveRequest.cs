/*
 * Asks to put an existing building at a new position and rotation; BuildingIndex tells which one.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class MoveRequest : ClanRequestBase
{
    [Key(0)] public string? BuildingIndex;
    [Key(1)] public int X;
    [Key(2)] public int Y;
    [Key(3)] public byte RotationIndex;
}
