namespace Murvel.Client.Characters;

/// <summary>The noise and the dust of a drill.</summary>
public sealed class DrillEffect : ToolLoopEffect
{
    public void PlayDrillFx() => SetPlaying(true, "Drill");

    public void StopDrillFx() => SetPlaying(false, "Nothing");

    public override void Dispose() => StopDrillFx();
}
