using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <summary>Reads and writes saved bars in either of their two forms: with keys, or one number each.</summary>
internal abstract class BarAccessor
{
    public abstract int Count { get; }

    /// <summary>Opens the record in one form, and drops what it holds in the other.</summary>
    public static BarAccessor Open(TimePeriodBarSetData data, bool compact)
    {
        if (compact)
        {
            data.Bars = null;
            return new Compact(data.BarsCompact ??= []);
        }

        data.BarsCompact = null;
        return new Keyed(data.Bars ??= []);
    }

    /// <summary>Adds or removes bars at the old end.</summary>
    public abstract void Resize(int count);

    /// <summary>Drops so many of the oldest bars, and appends as many empty ones.</summary>
    public abstract void Shift(int count);

    public abstract void Add(double value);

    public abstract void Add(string key, double value);

    public abstract double GetSum();

    public abstract double GetSum(string key);

    public abstract int CountUniqueKeys();

    private abstract class Over<T>(List<T> bars) : BarAccessor
        where T : new()
    {
        public override int Count => Bars.Count;

        protected List<T> Bars { get; } = bars;

        public override void Resize(int count)
        {
            Bars.RemoveRange(0, Math.Max(0, Count - count));
            while (Count < count)
                Bars.Insert(0, new T());
        }

        public override void Shift(int count)
        {
            Bars.RemoveRange(0, count);
            for (var i = 0; i < count; i++)
                Bars.Add(new T());
        }
    }

    private sealed class Keyed(List<BarData> bars) : Over<BarData>(bars)
    {
        public override void Add(double value) => Bars[^1].Value += value;

        public override void Add(string key, double value) => Bars[^1].Counters[key] = Bars[^1].Counters.GetValueOrDefault(key) + value;

        public override double GetSum() => Bars.Sum(bar => bar.Value);

        public override double GetSum(string key) => Bars.Sum(bar => bar.Counters.GetValueOrDefault(key));

        public override int CountUniqueKeys() => Bars.SelectMany(bar => bar.Counters.Keys).Distinct().Count();
    }

    private sealed class Compact(List<double> bars) : Over<double>(bars)
    {
        public override void Add(double value) => Bars[^1] += value;

        public override void Add(string key, double value) => Add(value);

        public override double GetSum() => Bars.Sum();

        public override double GetSum(string key) => GetSum();

        public override int CountUniqueKeys() => throw new NotSupportedException("Compact bars have no keys.");
    }
}
