using System.Numerics;

namespace Murvel.Tools.Listening;

/// <summary>How much power a sound has at each pitch.</summary>
public static class Spectrum
{
    /// <summary>The power in each band of <c>rate / size</c> hertz, over all samples.</summary>
    /// <param name="size">A power of two.</param>
    public static double[] Of(ReadOnlySpan<float> samples, int size)
    {
        var powers = new double[size / 2];
        // The first moment lies in the middle of a block too: that is where a blow is.
        for (var from = -size / 2; from < samples.Length; from += size / 2)
        {
            var moment = At(samples, from, size);
            for (var i = 0; i < powers.Length; i++)
                powers[i] += moment[i];
        }
        return powers;
    }

    /// <summary>The same of one block, which fades in and out.</summary>
    public static double[] At(ReadOnlySpan<float> samples, int from, int size)
    {
        var block = new Complex[size];
        for (var i = Math.Max(-from, 0); i < Math.Min(size, samples.Length - from); i++)
            block[i] = samples[from + i] * Math.Pow(Math.Sin(Math.PI * i / size), 2);
        Transform(block);
        return [.. block[..(size / 2)].Select(value => value.Real * value.Real + value.Imaginary * value.Imaginary)];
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
