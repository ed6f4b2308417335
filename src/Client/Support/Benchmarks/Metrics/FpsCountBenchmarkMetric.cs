/*
 * Compares the latest frame rate with two limits at each per-second update and adds the hits into
 * one counter.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>How many seconds reached the lower limit, and how many stayed below the upper one.</summary>
[TypeKey<BenchmarkMetric>("fps_count")]
public class FpsCountBenchmarkMetric(FpsCountBenchmarkMetricDescription description) : PerSecondBenchmarkMetric(description), IFpsReader
{
    private int _totalReadingsByCriteria;
    private FpsBenchmarkMetric? _fpsMetric;

    public override float Value => _totalReadingsByCriteria;

    public void Init(FpsBenchmarkMetric fpsMetric) => _fpsMetric = fpsMetric;

    public override void Reset()
    {
        base.Reset();
        _totalReadingsByCriteria = 0;
    }

    protected override void OnUpdate()
    {
        var fps = _fpsMetric!.Value;
        // The lower limit is inclusive and the upper one exclusive. With both set, a reading can
        // count twice: for 30 and 60, a rate of 45 adds 2, while 60 adds 1 and 20 adds 1.
        if (description.MinFps > 0 && fps >= description.MinFps)
            _totalReadingsByCriteria++;
        if (description.MaxFps > 0 && fps < description.MaxFps)
            _totalReadingsByCriteria++;
    }
}
