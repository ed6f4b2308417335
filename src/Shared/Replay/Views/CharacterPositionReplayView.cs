/*
 * Stores a position as two floats, X then Z; the height is dropped, so (3, 7, 5) loads as (3, 0,
 * 5).
 */
using System.Numerics;

namespace Murvel.Shared.Replay.Views;

/// <summary>A character has moved.</summary>
public sealed class CharacterPositionReplayView : ReplayView
{
    public Vector3 Position;

    public override void Load(BinaryReader reader) => Position = new Vector3(reader.ReadSingle(), 0, reader.ReadSingle());

    public override void Save(BinaryWriter writer)
    {
        writer.Write(Position.X);
        writer.Write(Position.Z);
    }
}
