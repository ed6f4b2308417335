namespace Murvel.Platform.Audio;

/// <summary>A sound in the making: layers are added, filtered and shaped. Times are in seconds, pitches in hertz.</summary>
internal sealed class Wave
{
    public const int Rate = 44100;

    /// <summary>In LUFS. All sounds come out equally loud, so the volumes with which they are played are all that mixes them.</summary>
    public const float Loudness = -23;

    /// <summary>Hertz. What is lower only takes room from the rest.</summary>
    private const float Lowest = 35;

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
        var at = (int)(from * Rate) % _samples.Length;
        foreach (var sample in other._samples)
        {
            _samples[at] += sample * volume;
            at = at + 1 < _samples.Length ? at + 1 : 0;
        }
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
    public Wave LowPass(float pitch, float resonance = 0.7f, bool around = false) =>
        Filter(_ => pitch, resonance, static (_, low, _) => low, around);

    /// <inheritdoc cref="LowPass"/>
    /// <summary>Keeps what is higher.</summary>
    public Wave HighPass(float pitch, float resonance = 0.7f, bool around = false) =>
        Filter(_ => pitch, resonance, static (sample, low, band) => sample - low - band, around);

    /// <summary>Keeps what is near; the greater the resonance, the nearer.</summary>
    public Wave BandPass(float pitch, float resonance) => BandPass(_ => pitch, resonance);

    public Wave BandPass(Func<float, float> pitch, float resonance) =>
        Filter(pitch, resonance, static (_, _, band) => band).Filter(pitch, resonance, static (_, _, band) => band);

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
            Blur(echo, delay, around);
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

    /// <summary>The finished sound.</summary>
    /// <param name="loops">Otherwise its last moment fades out.</param>
    public AudioClip ToClip(bool loops = false) => new(Finish(loops, this), 1, Rate, loops);

    /// <summary>Makes it as loud as any other sound, times the volume, to mix it with others.</summary>
    public Wave Level(float volume)
    {
        var gain = volume * GainFor(_samples, 1, repeats: true);
        foreach (ref var sample in Samples)
            sample *= gain;
        return this;
    }

    /// <summary>A short sound that is made on a worker when it is first heard, so that no frame waits for it.</summary>
    public static AudioClip Soon(float seconds, Func<Wave> make) => AudioClip.Later(seconds, 1, Rate, () => Finish(false, make()));

    /// <summary>A long sound that repeats, for two ears, made when it is needed. Both sides get as long as it is told here.</summary>
    public static AudioClip Later(float seconds, Func<(Wave Left, Wave Right)> make)
    {
        return AudioClip.Later(seconds, 2, Rate, Make, repeats: true);

        float[] Make()
        {
            var (left, right) = make();
            return Finish(true, left, right);
        }
    }

    private static float[] Finish(bool repeats, params ReadOnlySpan<Wave> sides)
    {
        var samples = new float[sides[0]._samples.Length * sides.Length];
        for (var side = 0; side < sides.Length; side++)
        {
            sides[side].HighPass(Lowest, around: repeats);
            for (var i = 0; i < sides[side]._samples.Length; i++)
                samples[i * sides.Length + side] = sides[side]._samples[i];
        }
        // Pressing the peaks takes some loudness away, which the next round gives back.
        for (var round = 0; round < 3; round++)
        {
            var gain = GainFor(samples, sides.Length, repeats);
            foreach (ref var sample in samples.AsSpan())
                sample = AudioMixer.Press(sample * gain);
        }
        if (!repeats)
            FadeOut(samples);
        return samples;
    }

    private static float GainFor(float[] samples, int channels, bool repeats)
    {
        var now = repeats ? Audio.Loudness.Overall(samples, channels, Rate) : Audio.Loudness.Loudest(samples, channels, Rate);
        return MathF.Pow(10, (Loudness - now) / 20);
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
        var (dull, at) = (0f, 0);
        // The first round of a sound that repeats only fills the line with the echo of its end.
        for (var i = around ? -dry.Length : 0; i < dry.Length; i++)
        {
            dull = float.Lerp(line[at], dull, 0.35f);
            if (i >= 0)
                echo[i] += line[at];
            line[at] = dry[i < 0 ? i + dry.Length : i] + dull * feedback;
            at = at + 1 < line.Length ? at + 1 : 0;
        }
    }

    private static void Blur(float[] samples, float delay, bool around)
    {
        var line = new float[(int)(delay * Rate)];
        var at = 0;
        for (var i = around ? -Math.Min(Rate / 4, samples.Length) : 0; i < samples.Length; i++)
        {
            var held = line[at];
            line[at] = samples[i < 0 ? i + samples.Length : i] + held * 0.6f;
            if (i >= 0)
                samples[i] = held - 0.6f * line[at];
            at = at + 1 < line.Length ? at + 1 : 0;
        }
    }

    private Wave Filter(Func<float, float> pitch, float resonance, Func<float, float, float, float> output, bool around = false)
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
                _samples[i] = output(sample, low, band * damp);
        }
        return this;
    }
}
