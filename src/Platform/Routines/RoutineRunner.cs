/*
 * Start runs a routine at once up to its first wait and lists it only if it is still going. Step
 * continues those that are due, while EndFrame handles those that wait for the frame's end.
 * Finished routines stay listed until Step removes them.
 */
using Murvel.Platform.Stages;

namespace Murvel.Platform.Routines;

/// <summary>Continues the routines of a stage when what they wait for has come, in the order in which they were started.</summary>
public sealed class RoutineRunner
{
    private readonly Clock _time;
    private readonly List<Routine> _running = [];

    internal RoutineRunner(Clock time) => _time = time;

    internal void Start(Routine routine)
    {
        routine.Advance();
        if (!routine.IsDone)
            _running.Add(routine);
    }

    internal void Step()
    {
        // Routines started by these steps join the end of the list; they already ran to their
        // first wait and are left for a later pass.
        var count = _running.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = _running[i];
            if (!routine.IsDone && IsDue(routine))
                routine.Advance();
        }
        _running.RemoveAll(static routine => routine.IsDone);
    }

    internal void EndFrame()
    {
        var count = _running.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = _running[i];
            if (!routine.IsDone && routine.Phase == RoutinePhase.FrameEnd)
                routine.Advance();
        }
    }

    /// <summary>
    /// With no operation to await, a wait begun in frame 7 ends in frame 8, even if Step still runs
    /// in 7.
    /// </summary>
    private bool IsDue(Routine routine) => routine.Phase switch
    {
        RoutinePhase.GameTime => _time.Now >= routine.DueTime,
        RoutinePhase.RealTime => _time.RealNow >= routine.DueTime,
        RoutinePhase.FrameEnd => false,
        _ => routine.Awaited is { } awaited ? awaited.IsDone : _time.FrameCount > routine.Since,
    };
}
