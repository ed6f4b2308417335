using BenchmarkDotNet.Attributes;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Buildings;

/// <summary>The loading screen waits for the away simulation, and gives up after 45 s. A run should take a twentieth of that.</summary>
[MemoryDiagnoser]
public class AwayBenchmarks
{
    private TestWorld _test = null!;

    [IterationSetup]
    public void LeaveABusyHome()
    {
        _test = new TestWorld();
        _test.PopulateBusyHome();
        _test.Clock.Now += 12 * 3600;
    }

    [Benchmark]
    public int TwelveHoursWith15WorkersAnd30Workbenches() => _test.SimulateAway();
}
