/*
 * Compares one increment per object made in two ways: BareLoop calls Walk on plain instances,
 * while Frame lets the stage reach OnUpdate. SetUp makes a separate Runner for each side, so
 * neither counts on the other's objects.
 */
using BenchmarkDotNet.Attributes;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Benchmarks.Platform;

/// <summary>What the frame adds to 10,000 objects' own work: at most 3 times a bare loop of virtual calls, and no garbage.</summary>
[MemoryDiagnoser]
public class FrameBenchmarks
{
    private const int Count = 10_000;

    private readonly Stage _stage = new();
    private readonly Walker[] _bare = new Walker[Count];

    [GlobalSetup]
    public void SetUp()
    {
        for (var i = 0; i < Count; i++)
        {
            _bare[i] = new Runner();
            new SceneObject(_stage, "runner").Add(new Runner());
        }
        // Keeps the first frame after 10,000 additions out of the measurement.
        _stage.Frame(0.03);
    }

    [Benchmark(Baseline = true)]
    public void BareLoop()
    {
        foreach (var walker in _bare)
            walker.Walk();
    }

    [Benchmark]
    public void Frame() => _stage.Frame(0.03);

    /// <summary>
    /// The array holds this base type, so BareLoop pays for virtual calls.
    /// </summary>
    public abstract class Walker : Component
    {
        public abstract void Walk();
    }

    private sealed class Runner : Walker
    {
        private int _steps;

        public override void Walk() => _steps++;

        protected override void OnUpdate() => _steps++;
    }
}
