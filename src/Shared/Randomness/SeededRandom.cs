namespace Murvel.Shared.Randomness;

/// <summary>
/// What the game's reproducible generators have in common: how one raw step becomes a number in a range. Saves and
/// generated locations depend on these numbers, so constants, order and precision are fixed for good.
/// </summary>
public abstract class SeededRandom : System.Random
{
    protected const int MBIG = int.MaxValue;
    protected const double StepToUnit = 4.656612875245797e-10;

    /// <summary>From 0 to 1, both included: the greatest samples round up to 1.</summary>
    public float value => (float)Sample();

    /// <summary>Advances the state; from 0 to <see cref="MBIG"/> - 1.</summary>
    protected abstract int InternalSample();

    protected override double Sample() => InternalSample() * StepToUnit;

    public override int Next() => InternalSample();

    public override int Next(int minValue, int maxValue)
    {
        if (minValue > maxValue)
            throw new ArgumentOutOfRangeException();

        var range = (long)maxValue - minValue;
        return range <= MBIG
            ? (int)(Sample() * range) + minValue
            : (int)((long)(LargeRangeSample() * range) + minValue);
    }

    public override int Next(int maxValue)
    {
        if (maxValue < 0)
            throw new ArgumentOutOfRangeException();

        return (int)(Sample() * maxValue);
    }

    public override double NextDouble() => Sample();

    public override void NextBytes(byte[] buffer)
    {
        ArgumentNullException.ThrowIfNull(buffer);
        NextBytes(buffer.AsSpan());
    }

    public override void NextBytes(Span<byte> buffer)
    {
        foreach (ref var item in buffer)
            item = (byte)InternalSample();
    }

    public int Range(int minValue, int maxValue) => Next(minValue, maxValue);

    public float Range(float minValue, float maxValue)
    {
        if (minValue > maxValue)
            throw new ArgumentException(null);

        return (maxValue - minValue) * (float)Sample() + minValue;
    }

    // One step has 31 bits, too few for a range beyond them: a second step gives the sign.
    private double LargeRangeSample()
    {
        var sample = InternalSample();
        if (InternalSample() % 2 == 0)
            sample = -sample;
        return (sample + (MBIG - 1.0)) / (2.0 * MBIG - 1.0);
    }
}
