using System.Diagnostics;
using Murvel.Model.Places;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Core;

/// <summary>
/// A named step of a start-up or a server exchange. An <see cref="AsyncDataUpdater"/> starts it once all its dependencies are
/// done; its own action ends it, at once or later, by <see cref="Finish"/>, <see cref="Reset"/> or <see cref="TryAgain"/>.
/// </summary>
public class AsyncValue(string id, Action<AsyncValue>? getValue, Action<AsyncValue>? updateValue, params AsyncValue[] dependencies)
{
    private readonly Stopwatch _awaiting = new();
    private readonly Stopwatch _acquiring = new();
    private readonly Stopwatch _running = new();
    private volatile bool _isDone;

    /// <summary>For logs; two steps may share one.</summary>
    public string Id { get; } = id;

    public List<AsyncValue> Dependencies { get; } = [.. dependencies];

    /// <summary>Its work was started and has not ended.</summary>
    public bool IsAcquired { get; private set; }

    /// <summary>May be set by a worker thread; whatever the step holds was written before.</summary>
    public bool IsDone => _isDone;

    /// <summary>How often its work was started since the last reset.</summary>
    public int Acquirements { get; private set; }

    public bool Registered => RegisteredUpdater != null;

    /// <summary>Since the work was first started.</summary>
    public long ElapsedMilliseconds => _running.ElapsedMilliseconds;

    internal AsyncDataUpdater? RegisteredUpdater { get; private set; }

    public void Finish()
    {
        if (_isDone)
            return;

        _running.Stop();
        GameLog.Info(
            $"PERF: Async \"{Id}\": acquirements {Acquirements}, awaits {_awaiting.ElapsedMilliseconds} " +
            $"[{string.Join(",", Dependencies.Select(step => step.Id))}], acquiring {_acquiring.ElapsedMilliseconds}, " +
            $"running {_running.ElapsedMilliseconds}");
        _isDone = true;
    }

    /// <summary>Forgets that it ran. A step that an updater still holds runs again; any other when it is required again.</summary>
    public void Reset()
    {
        if (_isDone)
        {
            if (Registered)
                DevelopmentBuild.Warning($"Async {this} is reset before anybody has heard that it is done");
            _awaiting.Reset();
            _acquiring.Reset();
            _running.Reset();
        }

        Acquirements = 0;
        IsAcquired = false;
        _isDone = false;
    }

    /// <summary>Lets the work start again unless that happened more than <paramref name="retries"/> times; false: give up.</summary>
    public bool TryAgain(int retries)
    {
        if (CanTryAgain(retries))
            IsAcquired = false;
        return !IsAcquired;
    }

    public bool CanTryAgain(int retries) => retries >= Acquirements;

    public override string ToString() => $"\"{Id}\"[{(IsAcquired ? " acquired" : "")}{(IsDone ? " done" : "")}]";

    protected virtual void CallGetValue() => getValue?.Invoke(this);

    protected virtual void CallUpdateValue() => updateValue?.Invoke(this);

    internal void Register(AsyncDataUpdater updater)
    {
        RegisteredUpdater = updater;
        _awaiting.Start();
    }

    internal void Unregister() => RegisteredUpdater = null;

    internal void Acquire()
    {
        IsAcquired = true;
        Acquirements++;
        _awaiting.Stop();
        _running.Start();
        Timed(CallGetValue);
    }

    internal void Update() => Timed(CallUpdateValue);

    private void Timed(Action action)
    {
        _acquiring.Start();
        try
        {
            action();
        }
        finally
        {
            _acquiring.Stop();
        }
    }
}
