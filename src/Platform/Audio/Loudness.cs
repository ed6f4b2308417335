namespace Murvel.Platform.Audio;

/// <summary>How loud people find a sound, in LUFS, by ITU-R BS.1770: low tones count little, high ones more.</summary>
public static class Loudness
{
    /// <summary>Of what can't be heard.</summary>
    public const float Silence = -70;

    /// <summary>In seconds. Steps of a quarter of it follow one another.</summary>
    private const float Block = 0.4f;

    /// <summary>Of a long sound as a whole; its pauses don't count.</summary>
    /// <param name="samples">Between -1 and 1; with two channels left and right take turns.</param>
    public static float Overall(ReadOnlySpan<float> samples, int channels, int rate)
    {
        var blocks = Measure(samples, channels, rate);
        var heard = blocks.FindAll(static power => ToLufs(power) > Silence);
        if (heard.Count == 0)
            return Silence;
        var gate = ToLufs(heard.Average()) - 10;
        return ToLufs(heard.Where(power => ToLufs(power) > gate).Average());
    }

    /// <summary>Of the loudest moment, which is what counts in a short sound.</summary>
    /// <inheritdoc cref="Overall"/>
    public static float Loudest(ReadOnlySpan<float> samples, int channels, int rate) =>
        Math.Max(ToLufs(Measure(samples, channels, rate).Max()), Silence);

    private static float ToLufs(double power) => (float)(-0.691 + 10 * Math.Log10(power + 1e-12));

    /// <summary>The power of each block. A sound that is shorter than one is followed by silence.</summary>
    private static List<double> Measure(ReadOnlySpan<float> samples, int channels, int rate)
    {
        var step = (int)(Block / 4 * rate);
        var steps = new double[Math.Max((samples.Length / channels + step - 1) / step, 4)];
        for (var channel = 0; channel < channels; channel++)
        {
            var (head, rumble) = (Biquad.Shelf(1681.97, 4, 0.7072, rate), Biquad.HighPass(38.1355, 0.5003, rate));
            for (var i = channel; i < samples.Length; i += channels)
            {
                var heard = rumble.Pass(head.Pass(samples[i]));
                // One channel comes out of both speakers.
                steps[i / channels / step] += heard * heard * (channels == 1 ? 2 : 1) / (4 * step);
            }
        }
        return [.. Enumerable.Range(0, steps.Length - 3).Select(i => steps[i] + steps[i + 1] + steps[i + 2] + steps[i + 3])];
    }

    /// <summary>A filter of the second order.</summary>
    private struct Biquad(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        private double _first;
        private double _second;

        public static Biquad HighPass(double pitch, double resonance, int rate)
        {
            var k = Math.Tan(Math.PI * pitch / rate);
            var whole = 1 + k / resonance + k * k;
            return new Biquad(whole, -2 * whole, whole, whole, 2 * (k * k - 1), 1 - k / resonance + k * k);
        }

        /// <summary>Makes what is higher louder by so many decibels.</summary>
        public static Biquad Shelf(double pitch, double decibels, double resonance, int rate)
        {
            var (k, high) = (Math.Tan(Math.PI * pitch / rate), Math.Pow(10, decibels / 20));
            var middle = Math.Pow(high, 0.4996667741545416);
            return new Biquad(
                high + middle * k / resonance + k * k, 2 * (k * k - high), high - middle * k / resonance + k * k,
                1 + k / resonance + k * k, 2 * (k * k - 1), 1 - k / resonance + k * k);
        }

        public double Pass(double sample)
        {
            var result = b0 / a0 * sample + _first;
            _first = b1 / a0 * sample - a1 / a0 * result + _second;
            _second = b2 / a0 * sample - a2 / a0 * result;
            return result;
        }
    }
}
