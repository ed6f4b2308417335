using Murvel.Shared.Data;

namespace Murvel.Shared.Randomness;

/// <summary>Marsaglia's xorshift generator of four words: the game's named random streams, saved with the player.</summary>
public class MarsagliaXorshift128 : SeededRandom
{
    private readonly Xorshift128Data _data;

    public MarsagliaXorshift128()
        : this(Environment.TickCount)
    {
    }

    /// <summary>Goes on from the record's state; only a record without one is seeded.</summary>
    public MarsagliaXorshift128(int seed, Xorshift128Data? data = null)
    {
        _data = data ?? new Xorshift128Data();
        if (_data.X4 == null)
            InitData(seed);
    }

    /// <summary>The mean that lies <paramref name="bias"/> (-1 to 1) of the way from the middle to an end.</summary>
    public static double CalculateBiasedMean(double min, double max, double bias)
    {
        var middle = (min + max) * 0.5;
        return middle + (max - middle) * bias;
    }

    /// <summary>The deviation that puts <paramref name="sigmas"/> of itself between the middle and an end.</summary>
    public static double CalculateGaussSigma(double min, double max, double sigmas) => (max - min) * 0.5 / sigmas;

    /// <summary>A normally distributed number. One pair of steps serves two calls (Box-Muller).</summary>
    public float Gauss(float mu, float sigma)
    {
        var pair = _data.Gaussian ??= new GaussianDistributionData();
        if ((pair.Remainder1 == 0 && pair.Remainder2 == 0) || pair.Axis > 1)
        {
            pair.Remainder1 = InternalSample();
            pair.Remainder2 = InternalSample();
            pair.Axis = 0;
        }

        var angle = pair.Remainder1 * StepToUnit * 6.283185307179586;
        // A step of -1 would put the logarithm's argument above 1 and the result beyond the real numbers.
        var radius = Math.Clamp(pair.Remainder2 * -StepToUnit + 1.0, double.Epsilon, 1.0);
        var factor = pair.Axis++ == 0 ? Math.Cos(angle) : Math.Sin(angle);
        return (float)(Math.Sqrt(Math.Log(radius) * -2.0) * factor * sigma + mu);
    }

    protected override int InternalSample()
    {
        var words = _data.X4!;
        var oldest = (uint)words[3];
        var newest = (uint)words[0];
        var mixed = oldest ^ (oldest << 11);
        words[3] = words[2];
        words[2] = words[1];
        words[1] = words[0];
        var result = (int)(newest ^ (newest >> 19) ^ mixed ^ (mixed >> 8));
        words[0] = result;

        if (result == MBIG)
            return MBIG - 1;
        return result < 0 ? result + MBIG : result;
    }

    private void InitData(int seed)
    {
        var source = new RandomData();
        _ = new Random(seed, source);
        var seeds = source.SeedArray!;
        _data.X4 = [seeds[11], seeds[10], seeds[9], seeds[8]];
    }
}
