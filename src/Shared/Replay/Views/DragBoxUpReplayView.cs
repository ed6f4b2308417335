namespace Murvel.Shared.Replay.Views;

/// <summary>A character picks a loot box up.</summary>
public sealed class DragBoxUpReplayView : ReplayView
{
    public short CharacterInstanceId;

    public override void Load(BinaryReader reader) => CharacterInstanceId = reader.ReadInt16();

    public override void Save(BinaryWriter writer) => writer.Write(CharacterInstanceId);
}
