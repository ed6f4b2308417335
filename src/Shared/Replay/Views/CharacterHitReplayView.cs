/*
 * Stores a hit as ten untagged bytes: a two-byte attacker id, then two four-byte damage numbers.
 */
namespace Murvel.Shared.Replay.Views;

/// <summary>A character is hit.</summary>
public sealed class CharacterHitReplayView : ReplayView
{
    /// <summary>-1 for nobody.</summary>
    public short AttackerInstanceId;

    public int DamagePenetrated;
    public int DamageAbsorbed;

    public override void Load(BinaryReader reader)
    {
        AttackerInstanceId = reader.ReadInt16();
        // Both damages are Int32, so swapping these reads would exchange the values without any
        // error.
        DamagePenetrated = reader.ReadInt32();
        DamageAbsorbed = reader.ReadInt32();
    }

    public override void Save(BinaryWriter writer)
    {
        writer.Write(AttackerInstanceId);
        writer.Write(DamagePenetrated);
        writer.Write(DamageAbsorbed);
    }
}
