namespace Murvel.Platform.Routines;

/// <summary>When a waiting routine is looked at again.</summary>
internal enum RoutinePhase
{
    NextFrame,
    GameTime,
    RealTime,
    FrameEnd,
}
