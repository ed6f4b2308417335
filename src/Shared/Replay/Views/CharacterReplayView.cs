/*
 * Stores the name, ground position, heading and death flag of an entering character, untagged and
 * in that order.
 */
using System.Numerics;

namespace Murvel.Shared.Replay.Views;

/// <summary>A character enters the fight.</summary>
public sealed class CharacterReplayView : ReplayView
{
    public string Name = "";
    public Vector3 Position;

    /// <summary>Only the heading (y) is kept.</summary>
    public Vector3 Rotation;

    public bool IsDead;

    public override void Load(BinaryReader reader)
    {
        Name = reader.ReadString();
        // Arguments are evaluated left to right, so X is read before Z, as Save wrote them; the
        // height comes back as 0.
        Position = new Vector3(reader.ReadSingle(), 0, reader.ReadSingle());
        Rotation = new Vector3(0, reader.ReadSingle(), 0);
        IsDead = reader.ReadBoolean();
    }

    public override void Save(BinaryWriter writer)
    {
        writer.Write(Name);
        writer.Write(Position.X);
        writer.Write(Position.Z);
        writer.Write(Rotation.Y);
        writer.Write(IsDead);
    }
}
