namespace Murvel.Platform.Audio;

/// <summary>A piece of music for two ears while it is written, and the instruments that play it. Moments are in beats.</summary>
internal sealed class Score(float seconds, float beat, int key, Random random)
{
    /// <summary>In how many ways a note is plucked: one would sound like a machine, and making each anew takes seconds.</summary>
    private const int Takes = 3;

    private readonly Dictionary<Chord, (Wave Left, Wave Right)> _pads = [];
    private readonly Dictionary<(int Tone, float Length, int Take), Wave> _plucks = [];
    private int _plucked;

    public Wave Left { get; } = new(seconds);

    public Wave Right { get; } = new(seconds);

    public Random Random { get; } = random;

    /// <param name="side">0 is left, 1 right.</param>
    public void Add(Wave note, float from, float volume, float side)
    {
        Left.AddAround(note, from * beat, volume * (1 - side));
        Right.AddAround(note, from * beat, volume * side);
    }

    /// <summary>A chord that swells and fades over its bar and the next.</summary>
    public void AddPad(float from, Chord chord)
    {
        if (!_pads.TryGetValue(chord, out var pad))
            _pads[chord] = pad = (Hum(chord, 0.9985f), Hum(chord, 1.0015f));
        Left.AddAround(pad.Left, from * beat, 0.035f);
        Right.AddAround(pad.Right, from * beat, 0.035f);
    }

    /// <summary>A string that rings for so many seconds.</summary>
    public Wave Pluck(int tone, float length, float brightness)
    {
        var take = (tone, length, _plucked++ % Takes);
        if (!_plucks.TryGetValue(take, out var note))
            _plucks[take] = note = MakeString(tone, length, brightness);
        return note;
    }

    /// <summary>A wooden flute, held for so many beats.</summary>
    public Wave Blow(int tone, float beats)
    {
        var (pitch, held) = (PitchOf(tone), Math.Max(beats * beat, 0.2f));
        var phase = 0f;
        return new Wave(held + 0.12f).Add(time =>
        {
            // The trembling sets in late.
            phase = (phase + pitch * (1 + 0.005f * Math.Min(time, 1) * MathF.Sin(MathF.Tau * 5.2f * time)) / Wave.Rate) % 1;
            return MathF.Sin(MathF.Tau * phase) + 0.22f * MathF.Sin(MathF.Tau * 2 * phase) + 0.1f * MathF.Sin(MathF.Tau * 3 * phase);
        }).AddNoise(Random, _ => 0.03f).Shape(time => Math.Min(time / 0.06f, 1) * Math.Clamp((held + 0.12f - time) / 0.14f, 0, 1));
    }

    /// <summary>A burst of noise goes round and gets duller each time.</summary>
    private Wave MakeString(int tone, float length, float brightness)
    {
        var note = new Wave(length);
        var pitch = PitchOf(tone);
        var period = Wave.Rate / pitch - 0.5f;
        var line = new float[(int)(period - 0.2f)];
        // The rest of the period is less than a sample: an all-pass filter waits that long.
        var rest = period - line.Length;
        var wait = (1 - rest) / (1 + rest);
        var soft = 0f;
        for (var i = 0; i < line.Length; i++)
            line[i] = soft = float.Lerp(soft, Random.NextSingle() * 2 - 1, brightness);
        // What the burst has on one side would stay in the string as a hum that nobody can hear.
        var offset = line.Average();
        foreach (ref var sample in line.AsSpan())
            sample -= offset;
        var (previous, before, after, fade) = (0f, 0f, 0f, MathF.Pow(0.5f, 1 / (pitch * 0.55f)));
        var at = 0;
        foreach (ref var sample in note.Samples)
        {
            var dulled = fade * (line[at] + previous) / 2;
            previous = line[at];
            after = wait * dulled + before - wait * after;
            before = dulled;
            sample = line[at] = after;
            at = at + 1 < line.Length ? at + 1 : 0;
        }
        return note.Shape(time => Math.Min(time / 0.002f, 1) * Math.Clamp((length - time) / 0.3f, 0, 1));
    }

    private float PitchOf(int tone) => 220 * MathF.Pow(2, (tone + key) / 12f);

    private Wave Hum(Chord chord, float detune)
    {
        var hum = new Wave(6 * beat);
        for (var tone = 0; tone < 4; tone++)
        {
            var pitch = PitchOf(chord.Tone(tone)) * detune;
            hum.AddTone(pitch, 1).AddTone(pitch * 2, 0.35f).AddTone(pitch * 3, 0.12f);
        }
        return hum.Shape(Envelope.Swell(1, 0, 6 * beat));
    }
}
