/*
 * Drives a stack of enumerators, of which the top one is run. Advance continues it until it yields
 * something to wait for; SetWait then records that in Phase, DueTime, Awaited and Since, from
 * which RoutineRunner decides when to call Advance again. A yielded enumerator goes on top and
 * must end before the one below continues. The end of the last one, an exception or a call of Stop
 * sets IsDone for good.
 */
using System.Collections;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Routines;

/// <summary>A handle to steps that run over several frames.</summary>
public sealed class Routine : IOperation
{
    private readonly Component _owner;
    private readonly Stack<IEnumerator> _steps = new();

    internal Routine(Component owner, IEnumerator steps)
    {
        _owner = owner;
        _steps.Push(steps);
    }

    /// <summary>Its last step ran, or it was stopped.</summary>
    public bool IsDone { get; private set; }

    internal IOperation? Awaited { get; private set; }

    internal double DueTime { get; private set; }

    /// <summary>The frame in which it began to wait.</summary>
    internal long Since { get; private set; }

    internal RoutinePhase Phase { get; private set; }

    public void Stop()
    {
        if (IsDone)
            return;
        // Set before the disposal, so that a finally block in the steps that calls Stop again
        // returns at once.
        IsDone = true;
        foreach (var steps in _steps)
            (steps as IDisposable)?.Dispose();
        _steps.Clear();
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Advance()
    {
        var stage = _owner.Stage;
        try
        {
            while (!IsDone)
            {
                var steps = _steps.Peek();
                if (!steps.MoveNext())
                {
                    // The steps may have stopped this routine themselves, which emptied the stack,
                    // and Pop would throw.
                    if (IsDone)
                        return;
                    _steps.Pop();
                    // The outer steps go on within the same call, so the end of inner steps costs
                    // no extra frame.
                    if (_steps.Count > 0)
                        continue;
                    Finish();
                    return;
                }
                if (IsDone || !Push(steps.Current))
                    break;
            }
        }
        catch (Exception error)
        {
            stage.Log.Exception(error, _owner);
            Finish();
        }
        if (!IsDone)
            SetWait(_steps.Peek().Current);
    }

    private bool Push(object? yielded)
    {
        if (yielded is not IEnumerator inner)
            return false;
        _steps.Push(inner);
        return true;
    }

    private void SetWait(object? yielded)
    {
        var time = _owner.Stage.Time;
        Awaited = yielded as IOperation;
        Since = time.FrameCount;
        // Holds for null, for operations and, once the error is logged, for values that can't be
        // waited for.
        Phase = RoutinePhase.NextFrame;
        switch (yielded)
        {
            case Wait.EndOfFrame:
                Phase = RoutinePhase.FrameEnd;
                break;
            case Wait.Time { IsReal: true } wait:
                Phase = RoutinePhase.RealTime;
                DueTime = time.RealNow + wait.Length;
                break;
            case Wait.Time wait:
                Phase = RoutinePhase.GameTime;
                // At 10 seconds of game time, a wait of 0.5 is due at 10.5.
                DueTime = time.Now + wait.Length;
                break;
            case null or IOperation:
                break;
            default:
                _owner.Stage.Log.Error($"a routine can't wait for {yielded.GetType().Name}", _owner);
                break;
        }
    }

    private void Finish()
    {
        Stop();
        _owner.Forget(this);
    }
}
