/*
 * Stores the target as a bare two-byte id; a width changed in Load or Save alone would misalign
 * later reads.
 */
namespace Murvel.Shared.Replay.Views;

/// <summary>A character attacks.</summary>
public sealed class CharacterAttackReplayView : ReplayView
{
    /// <summary>-1 for nobody.</summary>
    public short TargetInstanceId;

    public override void Load(BinaryReader reader) => TargetInstanceId = reader.ReadInt16();

    public override void Save(BinaryWriter writer) => writer.Write(TargetInstanceId);
}
