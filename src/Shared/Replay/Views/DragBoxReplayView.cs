namespace Murvel.Shared.Replay.Views;

/// <summary>A loot box that can be carried enters the fight.</summary>
public sealed class DragBoxReplayView : ReplayView
{
    public string Id = "";

    public override void Load(BinaryReader reader) => Id = reader.ReadString();

    public override void Save(BinaryWriter writer) => writer.Write(Id);
}
