/*
 * Puts each frame's reading into a ring of samples, and derives from their mean both the current
 * value and the average since the last reset. A reset clears only the average; the samples and the
 * last value carry over.
 */
using Murvel.Client.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>A counter of the runtime or the renderer, smoothed over a few frames.</summary>
[TypeKey<BenchmarkMetric>("profiler_recorder")]
public sealed class ProfilerRecorderBenchmarkMetric(ProfilerRecorderBenchmarkMetricDescription description, GameManager game)
    : PerFrameBenchmarkMetric(description)
{
    private readonly Func<long> _recorder = ProfilerCounters.Find(description.ProfilerCategory, description.ProfilerStat, game.Stage.Rendering);
    /// <summary>
    /// Render counters are smoothed over five frames; memory counters have one slot and so aren't
    /// smoothed.
    /// </summary>
    private readonly long[] _samples = new long[description.ProfilerCategory == "render" ? 5 : 1];
    private int _next;
    private int _lastValue;
    private double _sum;
    private int _count;

    public override float Value => _lastValue;

    public override float GetAverage() => _count == 0 ? 0 : (float)(_sum / _count);

    public override void Reset() => (_sum, _count) = (0, 0);

    protected override void OnUpdate(float deltaTime)
    {
        _samples[_next] = _recorder();
        _next = (_next + 1) % _samples.Length;
        var (sum, used) = (0L, 0);
        foreach (var sample in _samples)
        {
            sum += sample;
            // Zeros count as empty slots, so a ring that is still filling isn't pulled down: 100,
            // 200, 0, 0, 0 give 150, not 60.
            used += sample == 0 ? 0 : 1;
        }

        // Without a usable sample the last value stays and the average gains nothing; testing
        // `used` first also prevents a division by zero.
        if (used == 0 || sum / used < 1)
            return;

        _lastValue = description.Denominator == 0 ? 0 : (int)(sum / used / description.Denominator);
        _sum += _lastValue;
        _count++;
    }
}
