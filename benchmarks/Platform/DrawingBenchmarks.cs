using BenchmarkDotNet.Attributes;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Benchmarks.Platform;

/// <summary>What the drawing layer costs: at most 1.25 times the frame of a bare loop. Needs a display, real or virtual.</summary>
public class DrawingBenchmarks
{
    private readonly Stage _stage = new();
    private GameWindow? _window;
    private BareLoop? _bare;

    [GlobalSetup]
    public void SetUp()
    {
        _window = new GameWindow(_stage, new WindowOptions { SmoothEdges = false, WaitsForScreen = false });
        _stage.Time.TargetRate = 0;
        _bare = new BareLoop(_stage, Clearing.Build(_stage));
    }

    [GlobalCleanup]
    public void CleanUp() => _window?.Dispose();

    [Benchmark(Baseline = true)]
    public void BareRaylib() => _bare!.Draw();

    [Benchmark]
    public void Layer() => _window!.Step();
}
