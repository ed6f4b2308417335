/*
 * Stores the amount healed as a bare four-byte integer, which Load overwrites with each record.
 */
namespace Murvel.Shared.Replay.Views;

/// <summary>A character is healed.</summary>
public sealed class CharacterHealReplayView : ReplayView
{
    public int Heal;

    public override void Load(BinaryReader reader) => Heal = reader.ReadInt32();

    public override void Save(BinaryWriter writer) => writer.Write(Heal);
}
