using Murvel.Shared.Data;

namespace Murvel.Shared.Randomness;

/// <summary>Knuth's subtractive generator, whose state lies in a record that each draw changes.</summary>
public class Random : SeededRandom
{
    private const int MSEED = 161803398;
    private const int Length = 56;
    private const int Distance = 21;

    private readonly RandomData _data;

    public Random()
        : this(Environment.TickCount)
    {
    }

    /// <summary>Goes on from the record's state; only a record without one is seeded.</summary>
    public Random(int seed, RandomData? data = null)
    {
        _data = data ?? new RandomData();
        if (_data.SeedArray == null)
            InitData(seed);
    }

    protected override int InternalSample()
    {
        var seeds = _data.SeedArray!;
        var next = _data.inext + 1 >= Length ? 1 : _data.inext + 1;
        var partner = _data.inextp + 1 >= Length ? 1 : _data.inextp + 1;

        var result = seeds[next] - seeds[partner];
        if (result == MBIG)
            result--;
        if (result < 0)
            result += MBIG;

        seeds[next] = result;
        _data.inext = next;
        _data.inextp = partner;
        return result;
    }

    private void InitData(int seed)
    {
        var seeds = new int[Length];
        var previous = MSEED - (seed == int.MinValue ? MBIG : Math.Abs(seed));
        seeds[Length - 1] = previous;
        var current = 1;
        for (var i = 1; i < Length - 1; i++)
        {
            var index = Distance * i % (Length - 1);
            seeds[index] = current;
            current = previous - current;
            if (current < 0)
                current += MBIG;
            previous = seeds[index];
        }

        for (var pass = 0; pass < 4; pass++)
            for (var i = 1; i < Length; i++)
            {
                seeds[i] -= seeds[1 + (i + 30) % (Length - 1)];
                if (seeds[i] < 0)
                    seeds[i] += MBIG;
            }

        _data.SeedArray = [.. seeds];
        _data.inext = 0;
        _data.inextp = Distance;
    }
}
