using System.Numerics;

namespace Murvel.Tools.Listening;

/// <summary>How much power a sound has at each pitch.</summary>
public static class Spectrum
{
    /// <summary>The power in each band of <c>rate / size</c> hertz, averaged over the samples.</summary>
    /// <param name="size">A power of two.</param>
    public static double[] Of(ReadOnlySpan<float> samples, int size)
    {
        var powers = new double[size / 2];
        var block = new Complex[size];
        for (var from = 0; from == 0 || from + size / 2 < samples.Length; from += size / 2)
        {
            for (var i = 0; i < size; i++)
                block[i] = from + i < samples.Length ? samples[from + i] * Math.Pow(Math.Sin(Math.PI * i / size), 2) : 0;
            Transform(block);
            for (var i = 0; i < powers.Length; i++)
                powers[i] += block[i].Real * block[i].Real + block[i].Imaginary * block[i].Imaginary;
        }
        return powers;
    }

    /// <summary>Fourier's transform, in place.</summary>
    private static void Transform(Span<Complex> values)
    {
        var bits = BitOperations.Log2((uint)values.Length);
        for (var i = 0; i < values.Length; i++)
        {
            var mirrored = 0;
            for (var bit = 0; bit < bits; bit++)
                mirrored |= (i >> bit & 1) << (bits - 1 - bit);
            if (i < mirrored)
                (values[i], values[mirrored]) = (values[mirrored], values[i]);
        }
        for (var half = 1; half < values.Length; half *= 2)
        {
            var turn = Complex.FromPolarCoordinates(1, -Math.PI / half);
            for (var from = 0; from < values.Length; from += 2 * half)
            {
                var factor = Complex.One;
                for (var i = from; i < from + half; i++, factor *= turn)
                {
                    var odd = factor * values[i + half];
                    (values[i], values[i + half]) = (values[i] + odd, values[i] - odd);
                }
            }
        }
    }
}
