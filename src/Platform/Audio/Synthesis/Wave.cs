namespace Murvel.Platform.Audio;

/// <summary>A sound in the making: layers are added, filtered and shaped. Times are in seconds, pitches in hertz.</summary>
internal sealed class Wave
{
    public const int Rate = 44100;

    private readonly float[] _samples;

    public Wave(float seconds) => _samples = new float[(int)(seconds * Rate)];

    public Span<float> Samples => _samples;

    public float Length => (float)_samples.Length / Rate;

    /// <summary>Adds a value for each moment.</summary>
    public Wave Add(Func<float, float> at)
    {
        for (var i = 0; i < _samples.Length; i++)
            _samples[i] += at((float)i / Rate);
        return this;
    }

    /// <summary>Adds another sound, from a moment on.</summary>
    public Wave Add(Wave other, float from = 0, float volume = 1)
    {
        var start = (int)(from * Rate);
        for (var i = Math.Max(0, -start); i < other._samples.Length && start + i < _samples.Length; i++)
            _samples[start + i] += other._samples[i] * volume;
        return this;
    }

    /// <summary>The same for sounds that repeat: what is too long goes on at the beginning.</summary>
    public Wave AddAround(Wave other, float from, float volume = 1)
    {
        var start = (int)(from * Rate);
        for (var i = 0; i < other._samples.Length; i++)
            _samples[(start + i) % _samples.Length] += other._samples[i] * volume;
        return this;
    }

    public Wave AddNoise(Random random, Func<float, float> volume)
    {
        for (var i = 0; i < _samples.Length; i++)
            _samples[i] += (random.NextSingle() * 2 - 1) * volume((float)i / Rate);
        return this;
    }

    /// <summary>Adds a tone that was struck once and rings out.</summary>
    /// <param name="half">Seconds until it is half as loud.</param>
    public Wave AddRing(float pitch, float volume, float half, float phase = 0)
    {
        var (turn, fade) = (MathF.Tau * pitch / Rate, MathF.Pow(0.5f, 1 / (half * Rate)));
        for (var i = 0; i < _samples.Length && volume > 1e-5f; i++, volume *= fade)
            _samples[i] += MathF.Sin(turn * i + phase) * volume * Math.Min((_samples.Length - i) / 400f, 1);
        return this;
    }

    public Wave Shape(Func<float, float> volume)
    {
        for (var i = 0; i < _samples.Length; i++)
            _samples[i] *= volume((float)i / Rate);
        return this;
    }

    /// <summary>Adds a steady tone.</summary>
    public Wave AddTone(float pitch, float volume)
    {
        // Each sample follows from the two before.
        var turn = MathF.Tau * pitch / Rate;
        var (factor, before, now) = (2 * Math.Cos(turn), -Math.Sin(turn), 0.0);
        for (var i = 0; i < _samples.Length; i++)
        {
            _samples[i] += (float)now * volume;
            (before, now) = (now, factor * now - before);
        }
        return this;
    }

    /// <summary>Keeps what is lower.</summary>
    /// <param name="around">The sound repeats, so the filter begins as it ends.</param>
    public Wave LowPass(float pitch, float resonance = 0.7f, bool around = false) => Filter(_ => pitch, resonance, static (low, _) => low, around);

    /// <summary>Keeps what is near; the greater the resonance, the nearer.</summary>
    public Wave BandPass(float pitch, float resonance) => BandPass(_ => pitch, resonance);

    public Wave BandPass(Func<float, float> pitch, float resonance) =>
        Filter(pitch, resonance, static (_, band) => band).Filter(pitch, resonance, static (_, band) => band);

    /// <summary>A room around the sound.</summary>
    /// <param name="wet">How much of it is heard, 0 to 1.</param>
    /// <param name="half">Seconds until its echo is half as loud.</param>
    /// <param name="around">The echo of the end is heard at the beginning.</param>
    public Wave Room(float wet, float half, bool around = false)
    {
        var dry = (float[])_samples.Clone();
        var echo = new float[_samples.Length];
        foreach (var delay in (ReadOnlySpan<float>)[0.0297f, 0.0371f, 0.0411f, 0.0437f])
            AddEcho(dry, echo, delay, MathF.Pow(0.5f, delay / half), around);
        foreach (var delay in (ReadOnlySpan<float>)[0.005f, 0.0017f])
            Blur(echo, delay);
        for (var i = 0; i < _samples.Length; i++)
            _samples[i] = dry[i] * (1 - wet / 2) + echo[i] * wet * 0.35f;
        return this;
    }

    /// <summary>Makes the ends meet: what is in the last seconds fades into the beginning, and is cut off.</summary>
    public Wave Loop(float overlap)
    {
        var over = (int)(overlap * Rate);
        var made = new Wave(Length - overlap);
        _samples.AsSpan(0, made._samples.Length).CopyTo(made._samples);
        for (var i = 0; i < over; i++)
        {
            var share = (float)i / over;
            made._samples[i] = _samples[i] * MathF.Sqrt(share) + _samples[made._samples.Length + i] * MathF.Sqrt(1 - share);
        }
        return made;
    }

    /// <summary>The loudest sample gets this loud, and the last moment fades out.</summary>
    public AudioClip ToClip(float peak = 0.85f, bool loops = false)
    {
        Level(_samples, peak);
        if (!loops)
            FadeOut(_samples);
        return new AudioClip(_samples, 1, Rate);
    }

    /// <summary>The loudest sample gets this loud.</summary>
    public Wave Level(float peak)
    {
        Level(_samples, peak);
        return this;
    }

    /// <summary>A short sound that is made on a worker when it is first heard, so that no frame waits for it.</summary>
    public static AudioClip Soon(float seconds, float peak, Func<Wave> make) => AudioClip.Later(seconds, 1, Rate, () =>
    {
        var samples = make().Level(peak)._samples;
        FadeOut(samples);
        return samples;
    });

    /// <summary>A long sound for two ears, made when it is needed. Both sides get as long as it is told here.</summary>
    public static AudioClip Later(float seconds, float peak, Func<(Wave Left, Wave Right)> make) => AudioClip.Later(seconds, 2, Rate, () =>
    {
        var (left, right) = make();
        return Join(left, right, peak);
    });

    private static float[] Join(Wave left, Wave right, float peak)
    {
        var both = new float[left._samples.Length * 2];
        for (var i = 0; i < left._samples.Length; i++)
            (both[2 * i], both[2 * i + 1]) = (left._samples[i], right._samples[i]);
        Level(both, peak);
        return both;
    }

    private static void Level(float[] samples, float peak)
    {
        var loudest = 1e-6f;
        foreach (var sample in samples)
            loudest = Math.Max(loudest, MathF.Abs(sample));
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= peak / loudest;
    }

    private static void FadeOut(float[] samples)
    {
        var length = Math.Min(samples.Length, Rate / 100);
        for (var i = 0; i < length; i++)
            samples[^(i + 1)] *= (float)i / length;
    }

    private static void AddEcho(float[] dry, float[] echo, float delay, float feedback, bool around)
    {
        var line = new float[(int)(delay * Rate)];
        var dull = 0f;
        // A second round starts with the echo of the first one.
        for (var round = around ? 0 : 1; round < 2; round++)
        {
            for (var i = 0; i < dry.Length; i++)
            {
                var at = i % line.Length;
                dull = float.Lerp(line[at], dull, 0.35f);
                if (round == 1)
                    echo[i] += line[at];
                line[at] = dry[i] + dull * feedback;
            }
        }
    }

    private static void Blur(float[] samples, float delay)
    {
        var line = new float[(int)(delay * Rate)];
        for (var i = 0; i < samples.Length; i++)
        {
            var at = i % line.Length;
            var held = line[at];
            line[at] = samples[i] + held * 0.6f;
            samples[i] = held - 0.6f * line[at];
        }
    }

    private Wave Filter(Func<float, float> pitch, float resonance, Func<float, float, float> output, bool around = false)
    {
        var (low, band, turn) = (0f, 0f, 0f);
        var damp = 1 / Math.Max(resonance, 0.5f);
        for (var i = around ? -Math.Min(Rate / 4, _samples.Length) : 0; i < _samples.Length; i++)
        {
            var sample = _samples[i < 0 ? i + _samples.Length : i];
            if (i % 32 == 0)
                turn = 2 * MathF.Sin(MathF.PI * Math.Min(pitch((float)Math.Max(i, 0) / Rate), Rate * 0.3f) / (2 * Rate));
            // Twice per sample, which keeps it stable for high pitches.
            for (var pass = 0; pass < 2; pass++)
            {
                low += turn * band;
                band += turn * (sample - low - damp * band);
            }
            if (i >= 0)
                _samples[i] = output(low, band * damp);
        }
        return this;
    }
}
