using Murvel.Shared.Collections;

namespace Murvel.Model.Core;

/// <summary>
/// Ticks every item once a period, spread over steps of 10 ms, so that a thousand items don't fall into one frame. Items may come
/// and go while it runs.
/// </summary>
public sealed class CyclesMetronome
{
    private const int AtomTimePeriod = 10;
    private const int Fps = 100;
    private const int MaxAtomsPerUpdate = 20;

    /// <summary>Seconds; after a longer frame it falls behind instead of ticking in a burst.</summary>
    private const double MaxDeltaTime = 0.1;

    private readonly FixedIndexList<MetronomeItem> _items = new(32, 0.2f);
    private double _period;
    private int _octaveSize;
    private int _position;
    private double _timeMs;

    /// <param name="timesPerSecond">1 to 100.</param>
    public CyclesMetronome(int timesPerSecond) => SetFreq(timesPerSecond);

    public int Count => _items.ExistsCount;

    public void SetFreq(int timesPerSecond)
    {
        if (timesPerSecond is < 1 or > Fps)
        {
            throw new ArgumentException(
                $"max metronome step size is 10ms, impossible to tick quicker than 100 times per second / timesPerSecond:{timesPerSecond}",
                nameof(timesPerSecond));
        }

        _octaveSize = Fps / timesPerSecond;
        _period = _octaveSize / (double)Fps;
        _position = 0;
    }

    /// <param name="period">Seconds, at least 0.01.</param>
    public void SetPeriod(double period)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(period, 1.0 / Fps);
        _octaveSize = (int)(period * Fps);
        _period = period;
        _position = 0;
    }

    public void Clear()
    {
        foreach (var item in _items.AllToListAlloc())
            item.SetMetronome(null);
    }

    public void Update(double dt)
    {
        dt = Math.Min(dt, MaxDeltaTime);
        if (dt < 0)
            return;

        _timeMs += dt * 1000;
        var steps = (int)(_timeMs / AtomTimePeriod);
        _timeMs -= steps * AtomTimePeriod;
        for (var remaining = Math.Min(steps, MaxAtomsPerUpdate); remaining > 0;)
        {
            var run = Math.Min(_octaveSize - _position, remaining);
            for (var block = _position; block < _items.Count; block += _octaveSize)
                TickBlock(block, run);
            _position = (_position + run) % _octaveSize;
            remaining -= run;
        }
    }

    internal int Add(MetronomeItem item) => _items.Add(item);

    internal int Remove(int index) => _items.Remove(index);

    private void TickBlock(int first, int length)
    {
        for (var index = first; index < Math.Min(first + length, _items.Count); index++)
            _items.GetItem(index)?.Tick(_period);
    }
}
