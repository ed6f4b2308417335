namespace Murvel.Client.Support;

/// <summary>A counter of the runtime or the renderer, smoothed over a few frames.</summary>
public sealed class ProfilerRecorderBenchmarkMetric(ProfilerRecorderBenchmarkMetricDescription description, Func<long> counter, int capacity)
    : PerFrameBenchmarkMetric(description)
{
    private readonly Queue<long> _samples = [];
    private int _lastValue;
    private double _sum;
    private int _count;

    public override float Value => _lastValue;

    public override float GetAverage() => _count == 0 ? 0 : (float)(_sum / _count);

    public override void Reset() => (_sum, _count) = (0, 0);

    protected override void OnUpdate(float deltaTime)
    {
        _samples.Enqueue(counter());
        if (_samples.Count > capacity)
            _samples.Dequeue();

        var used = _samples.Count(static sample => sample != 0);
        if (used == 0 || _samples.Sum() / used is var average && average < 1)
            return;

        _lastValue = description.Denominator == 0 ? 0 : (int)(average / description.Denominator);
        _sum += _lastValue;
        _count++;
    }
}
