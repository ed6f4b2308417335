using BenchmarkDotNet.Attributes;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Buildings;

/// <summary>The loading screen waits for the away simulation, and gives up after 45 s. A run should take a twentieth of that.</summary>
[MemoryDiagnoser]
public class AwayBenchmarks
{
    private const int Seconds = 12 * 3600;

    private TestWorld _test = null!;

    /// <summary>While a generator runs, the planner's steps are as short as they get: a second each.</summary>
    [Params(false, true)]
    public bool WithGenerator { get; set; }

    [IterationSetup]
    public void LeaveABusyHome()
    {
        _test = new TestWorld();
        _test.PopulateBusyHome();
        if (WithGenerator)
            _test.PopulatePoweredMill();
        _test.Clock.Now += Seconds;
    }

    [IterationCleanup]
    public void CheckThatAllWasSimulated()
    {
        if (_test.Away.GetSimulationState() is not { SimulatedTime: > Seconds - 1 })
            throw new InvalidOperationException("The run was shorter than twelve hours.");
    }

    [Benchmark]
    public int TwelveHoursWith15WorkersAnd30Workbenches() => _test.SimulateAway();
}
