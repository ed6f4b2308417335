namespace Murvel.Shared.Replay.Views;

/// <summary>The building that the attackers may steal a loot box from.</summary>
public sealed class AssaultStealDragBoxReplayView : ReplayView
{
    /// <summary>-1 for none.</summary>
    public short BuildingInstanceId;

    public override void Load(BinaryReader reader) => BuildingInstanceId = reader.ReadInt16();

    public override void Save(BinaryWriter writer) => writer.Write(BuildingInstanceId);
}
