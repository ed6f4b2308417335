/*
 * Asks to place a building of a given id at a cell with a rotation; the sender supplies the index
 * that later requests use.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class BuildRequest : ClanRequestBase
{
    /// <summary>Names the building from now on.</summary>
    [Key(0)] public string? BuildingIndex;

    /// <summary>
    /// Tells what is built, whereas BuildingIndex tells which one it is.
    /// </summary>
    [Key(1)] public string? BuildingId;
    [Key(2)] public int X;
    [Key(3)] public int Y;
    [Key(4)] public byte RotationIndex;
}
