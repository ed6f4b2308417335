/*
 * Measures one window step per call on a scene loaded from the fixture content. BenchmarkDotNet
 * runs SetUp for each value of Level, so each level gets its own stage and window.
 */
using BenchmarkDotNet.Attributes;
using Murvel.Client.Interface;
using Murvel.Fixtures;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Benchmarks.Platform;

/// <summary>A whole frame of the clearing on each level; at 30 frames a second it may take 33 ms. Needs a display.</summary>
public class QualityBenchmarks
{
    private GameWindow? _window;

    [Params(QualityType.Low, QualityType.Medium, QualityType.High)]
    public QualityType Level { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        var stage = new Stage(FixtureContent.Create());
        _window =
            new GameWindow(stage, new WindowOptions { SmoothEdges = false, WaitsForScreen = false, Sound = false, FixedFrame = 1.0 / 30 });
        stage.Time.TargetRate = 0;
        new QualityManager(stage).Setup((int)Level);
        var scene = stage.Assets.Load<SceneObject>("scenes/clearing")!.Copy();
        // Medium and High draw an extra pass that Low goes without. It goes to the first camera
        // below the scene's root, so the scene must hold at least one.
        if (Level > QualityType.Low)
            scene.Down<Camera>()[0].Passes.Add(new Material("grade"));
    }

    [GlobalCleanup]
    public void CleanUp() => _window?.Dispose();

    [Benchmark]
    public void Frame() => _window!.Step();
}
