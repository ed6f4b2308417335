/*
 * Base for metrics that take a reading about once a second: `Update` adds up frame times and calls
 * `OnUpdate` when a second is full.
 */
namespace Murvel.Client.Support;

public abstract class PerSecondBenchmarkMetric(BenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    private const double UpdateInterval = 1;

    private double _totalTime;

    /// <summary>Completed readings since the last reset.</summary>
    protected int TotalMeasures { get; private set; }

    public override void Reset() => (_totalTime, TotalMeasures) = (0, 0);

    /// <summary>
    /// `OnUpdate` runs before the count rises, so it sees only the earlier readings. The excess
    /// time is dropped: frames of 0.4 seconds give a reading every 1.2 seconds, and one frame of 3
    /// seconds gives one.
    /// </summary>
    public void Update(double deltaTime)
    {
        _totalTime += deltaTime;
        if (_totalTime < UpdateInterval)
            return;

        OnUpdate();
        _totalTime = 0;
        TotalMeasures++;
    }

    protected abstract void OnUpdate();
}
