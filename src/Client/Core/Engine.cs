using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Core;

/// <summary>The clock of the simulation. It stands still while anybody holds a pause lock, and until a scene enables it.</summary>
public sealed class Engine
{
    private readonly HashSet<object> _busyWaiting = new(ReferenceEqualityComparer.Instance);
    private bool _enabled;

    public Engine() => VerySlowRuntimeMetronome.SetPeriod(5);

    /// <summary>Raised with the seconds that the simulation advances.</summary>
    public event Action<double>? OnEngineBasedUpdate;

    public bool IsPaused => _busyWaiting.Count > 0;

    /// <summary>Five ticks a second of the simulation.</summary>
    public CyclesMetronome FastMetronome { get; } = new(5);

    /// <summary>One tick a second of the simulation.</summary>
    public CyclesMetronome SlowMetronome { get; } = new(1);

    /// <summary>One tick in five seconds, whatever the speed of the game.</summary>
    public CyclesMetronome VerySlowRuntimeMetronome { get; } = new(10);

    /// <summary>One object is one lock, however often it is added.</summary>
    public void AddPauseLock(object pauseLock) => _busyWaiting.Add(pauseLock);

    public void ReleasePauseLock(object pauseLock) => _busyWaiting.Remove(pauseLock);

    public void SetEnabled(bool enabled) => _enabled = enabled;

    public void Update(double deltaTime, float speedModifier)
    {
        if (IsPaused || !_enabled)
            return;

        var step = speedModifier * deltaTime;
        FastMetronome.Update(step);
        SlowMetronome.Update(step);
        VerySlowRuntimeMetronome.Update(deltaTime);
        OnEngineBasedUpdate?.Invoke(step);
    }

    /// <summary>Reports and detaches what a game that has ended left behind.</summary>
    public void ValidateAfterDispose()
    {
        CyclesMetronome[] metronomes = [FastMetronome, SlowMetronome, VerySlowRuntimeMetronome];
        var left = metronomes.Sum(metronome => metronome.Count);
        if (left == 0)
            return;

        GameLog.Error($"Metronomes are not cleared on dispose, leads to memory leaks, {left}");
        foreach (var metronome in metronomes)
            metronome.Clear();
    }
}
