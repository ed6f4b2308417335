namespace Murvel.Shared.Replay.Views;

/// <summary>When the fight began.</summary>
public sealed class StartReplayView : ReplayView
{
    /// <summary>Server time, in seconds since 1970.</summary>
    public double StartTime;

    public override void Load(BinaryReader reader) => StartTime = reader.ReadDouble();

    public override void Save(BinaryWriter writer) => writer.Write(StartTime);
}
