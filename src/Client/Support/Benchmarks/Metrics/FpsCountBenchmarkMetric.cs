using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>How many seconds had a frame rate between the limits.</summary>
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
        var isLimited = description.MinFps > 0 || description.MaxFps > 0;
        if (isLimited && fps >= description.MinFps && (description.MaxFps <= 0 || fps < description.MaxFps))
            _totalReadingsByCriteria++;
    }
}
