/*
 * Stores the pet's wounded state as one byte, which Load reads back as a bool.
 */
namespace Murvel.Shared.Replay.Views;

/// <summary>The character is a pet.</summary>
public sealed class CharacterPetReplayView : ReplayView
{
    public bool IsWounded;

    public override void Load(BinaryReader reader) => IsWounded = reader.ReadBoolean();

    public override void Save(BinaryWriter writer) => writer.Write(IsWounded);
}
