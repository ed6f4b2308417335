namespace Murvel.Tools.Listening;

/// <summary>What an ear keeps of a short sound: how loud it is in each band of pitch, from moment to moment.</summary>
public sealed class SoundShape
{
    /// <summary>In decibels. Two sounds that differ less are hard to tell from each other.</summary>
    public const double Twins = 6;

    private const int Size = 1024;
    private const int Bands = 24;

    /// <summary>Decibels below the loudest band at which a sound isn't noticed any more.</summary>
    private const double Floor = 35;

    /// <summary>In moments of some 12 ms. Two sounds may be heard shifted by so much.</summary>
    private const int Shift = 6;

    private readonly List<double[]> _moments = [];

    public SoundShape(SoundReport sound)
    {
        var samples = sound.Side(0);
        for (var from = -Size / 2; from < samples.Length; from += Size / 2)
            _moments.Add(BandsOf(Spectrum.At(samples, from, Size)));
        var loudest = _moments.Max(bands => bands.Max());
        foreach (var bands in _moments)
        {
            for (var i = 0; i < bands.Length; i++)
                bands[i] = Math.Max(10 * Math.Log10(bands[i] / loudest + 1e-9) + Floor, 0);
        }
    }

    /// <summary>By how many decibels two sounds differ where either is heard.</summary>
    public double DifferenceTo(SoundShape other) => Enumerable.Range(-Shift, 2 * Shift + 1).Min(shift => Compare(other, shift));

    private static double[] BandsOf(double[] powers)
    {
        // From 100 Hz up to 10 kHz, five bands an octave at most.
        var bands = new double[Bands];
        for (var i = 1; i < powers.Length; i++)
        {
            var band = (int)(Bands * Math.Log(i * 44100.0 / Size / 100) / Math.Log(100));
            if (band is >= 0 and < Bands)
                bands[band] += powers[i];
        }
        return bands;
    }

    private double Compare(SoundShape other, int shift)
    {
        var (sum, heard) = (0.0, 0);
        for (var i = Math.Min(0, shift); i < Math.Max(_moments.Count, other._moments.Count + shift); i++)
        {
            for (var band = 0; band < Bands; band++)
            {
                var (mine, its) = (At(this, i, band), At(other, i - shift, band));
                if (mine <= 0 && its <= 0)
                    continue;
                sum += Math.Abs(mine - its);
                heard++;
            }
        }
        return sum / Math.Max(heard, 1);

        static double At(SoundShape shape, int moment, int band) =>
            moment >= 0 && moment < shape._moments.Count ? shape._moments[moment][band] : 0;
    }
}
