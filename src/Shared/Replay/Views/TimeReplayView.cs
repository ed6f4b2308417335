namespace Murvel.Shared.Replay.Views;

/// <summary>The time of the records that follow.</summary>
public sealed class TimeReplayView : ReplayView
{
    /// <summary>Milliseconds since the fight began.</summary>
    public int TimeOffsetMs;

    public override void Load(BinaryReader reader) => TimeOffsetMs = reader.ReadInt32();

    public override void Save(BinaryWriter writer) => writer.Write(TimeOffsetMs);
}
