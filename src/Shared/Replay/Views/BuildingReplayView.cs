/*
 * Stores a building as its id string followed by three 16-bit numbers, untagged, so Load must read
 * them in the order Save writes them.
 */
namespace Murvel.Shared.Replay.Views;

/// <summary>A building of the attacked base.</summary>
public sealed class BuildingReplayView : ReplayView
{
    /// <summary>
    /// Starts empty because BinaryWriter.Write throws on a null string.
    /// </summary>
    public string BuildingId = "";
    public short GridPosX;
    public short GridPosY;
    public short RotationIndex;

    public override void Load(BinaryReader reader)
    {
        BuildingId = reader.ReadString();
        GridPosX = reader.ReadInt16();
        GridPosY = reader.ReadInt16();
        RotationIndex = reader.ReadInt16();
    }

    public override void Save(BinaryWriter writer)
    {
        writer.Write(BuildingId);
        writer.Write(GridPosX);
        writer.Write(GridPosY);
        writer.Write(RotationIndex);
    }
}
