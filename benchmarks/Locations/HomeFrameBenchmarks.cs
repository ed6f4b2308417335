using System.Numerics;
using BenchmarkDotNet.Attributes;
using Murvel.Model.Core;
using Murvel.Playing;

namespace Murvel.Benchmarks.Locations;

/// <summary>
/// A whole frame at home, in the birch wood, on each level. On the lowest it may take 0.7 of the clearing's on the medium one
/// (<see cref="Platform.QualityBenchmarks"/>). Needs a display.
/// </summary>
public class HomeFrameBenchmarks
{
    private PlaySession? _play;

    [Params(QualityType.Low, QualityType.Medium, QualityType.High)]
    public QualityType Level { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        _play = PlaySession.AtHome(options: new PlayOptions { Draws = true });
        _play.Game.QualityManager.Setup((int)Level);
        _play.PutAt(new Vector3(44, 0, 48)).Pass(4);
    }

    [GlobalCleanup]
    public void CleanUp() => _play?.Dispose();

    [Benchmark]
    public void Frame() => _play!.DrawFrame();
}
