/*
 * Counts the changes from a short frame to a long one, so a lag's length has no effect on the
 * count.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>How often long frames began; several in a row are one lag.</summary>
[TypeKey<BenchmarkMetric>("lags_count")]
public sealed class LagsCountBenchmarkMetric(LagsCountBenchmarkMetricDescription description) : PerFrameBenchmarkMetric(description)
{
    private float _lagsCount;
    private bool _isLagging;

    public override float Value => _lagsCount;

    public override void Reset() => (_lagsCount, _isLagging) = (0, false);

    /// <summary>
    /// With a limit of 100 ms, frames of 50, 120, 150, 40 and 130 ms make two lags: the third frame
    /// only continues the first.
    /// </summary>
    protected override void OnUpdate(float deltaTime)
    {
        var isLong = deltaTime >= description.MinLagTime;
        if (isLong && !_isLagging)
            _lagsCount++;
        _isLagging = isLong;
    }
}
