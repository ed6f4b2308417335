using Murvel.Platform.Assets;

namespace Murvel.Platform.Audio;

/// <summary>A plucked melody over slow chords. It repeats without a seam, and another seed plays another melody.</summary>
public static class Music
{
    private const int Bars = 16;

    // Roots as half tones above A, and whether the chord is a minor one: a minor, F, C, G and their way home.
    private static readonly (int Root, bool Minor)[] Chords =
        [(0, true), (-4, false), (3, false), (-2, false), (0, true), (-4, false), (-2, false), (-2, false),
            (5, true), (0, true), (-4, false), (3, false), (5, true), (-4, false), (-2, false), (0, true)];

    private static readonly int[] Scale = [0, 3, 5, 7, 10];

    /// <param name="seed">Chooses the melody.</param>
    /// <param name="tempo">Beats a minute; the piece has 64 beats.</param>
    /// <param name="key">Half tones above A minor.</param>
    /// <param name="drums">How loud they are, 0 to 1.</param>
    [Recipe("snd/music")]
    public static AudioClip Piece(int seed = 0, float tempo = 76, int key = 0, float drums = 0) =>
        Wave.Later(Bars * 4 * 60 / tempo, () => Compose(seed, 60 / tempo, key, drums));

    private static (Wave Left, Wave Right) Compose(int seed, float beat, int key, float drums)
    {
        var (random, bar) = (new Random(seed + 3), 4 * beat);
        var (left, right) = (new Wave(Bars * bar), new Wave(Bars * bar));
        for (var i = 0; i < Bars; i++)
        {
            var (root, minor, from) = (Chords[i].Root + key, Chords[i].Minor, i * bar);
            AddPad(left, right, from, bar * 1.5f, root, minor);
            Both(Pluck(random, 110 * Half(root), 2.6f, 0.35f), from, 0.42f, 0.5f);
            Both(Pluck(random, 110 * Half(root + 7), 2.2f, 0.4f), from + 2 * beat, 0.26f, 0.45f);
            foreach (var (at, tone) in (ReadOnlySpan<(float, int)>)[(1, 12), (1.5f, minor ? 15 : 16), (2.5f, 19), (3.5f, minor ? 15 : 16)])
                Both(Pluck(random, 110 * Half(root + tone), 1.6f, 0.5f), from + at * beat, 0.15f, 0.3f);
        }
        AddMelody(random, beat, key, Both);
        if (drums > 0)
            AddDrums(random, beat, drums, Both);
        return (left.LowPass(7500, around: true).Room(0.42f, 0.5f, around: true), right.LowPass(7500, around: true).Room(0.42f, 0.56f, around: true));

        void Both(Wave note, float from, float volume, float side)
        {
            left.AddAround(note, from, volume * (1 - side));
            right.AddAround(note, from, volume * side);
        }
    }

    private static float Half(int tones) => MathF.Pow(2, tones / 12f);

    /// <summary>Phrases of two bars that wander over five notes; every second one answers the first with another end.</summary>
    private static void AddMelody(Random random, float beat, int key, Action<Wave, float, float, float> add)
    {
        ReadOnlySpan<float[]> rhythms = [[0, 1, 1.5f, 2, 4, 5.5f], [0, 0.5f, 1, 3, 4, 5], [0, 1.5f, 2, 3, 4.5f, 5]];
        var rhythm = rhythms[0];
        var steps = new int[6];
        for (var phrase = 0; phrase < Bars / 2; phrase++)
        {
            if (phrase % 2 == 0)
            {
                rhythm = rhythms[random.Next(rhythms.Length)];
                for (var i = 0; i < steps.Length; i++)
                    steps[i] = random.Next(-2, 3);
            }
            // Leave it some air.
            if (phrase % 4 == 3)
                continue;
            var at = 6;
            for (var i = 0; i < rhythm.Length; i++)
            {
                at = Math.Clamp(at + (i == rhythm.Length - 1 && phrase % 2 == 1 ? -steps[i] : steps[i]), 3, 11);
                var pitch = 220 * Half(key + Scale[at % 5] + at / 5 * 12);
                add(Pluck(random, pitch, 1.9f, 0.62f), (phrase * 8 + rhythm[i]) * beat + 0.012f * random.NextSingle(), 0.3f, 0.62f);
            }
        }
    }

    /// <summary>A deep drum with a limp, a rim on the off-beats, and a shaker.</summary>
    private static void AddDrums(Random random, float beat, float volume, Action<Wave, float, float, float> add)
    {
        var drum = new Wave(0.5f).AddRing(62, 1, 0.06f).AddRing(104, 0.5f, 0.03f);
        var rim = new Wave(0.15f).AddNoise(random, Envelope.Strike(1, 0.001f, 0.014f)).BandPass(1500, 0.9f).AddRing(330, 0.3f, 0.012f);
        var shaker = new Wave(0.08f).AddNoise(random, Envelope.Swell(0.5f, 0, 0.07f)).BandPass(6000, 0.8f);
        for (var eighth = 0; eighth < Bars * 8; eighth++)
        {
            var from = eighth * beat / 2;
            add(shaker, from, volume * (eighth % 2 == 0 ? 0.1f : 0.2f), 0.7f);
            if (eighth % 8 is 0 or 3 or 4 || eighth % 32 > 29)
                add(drum, from, volume * 0.45f, 0.5f);
            if (eighth % 4 == 2)
                add(rim, from, volume * 0.4f, 0.4f);
        }
    }

    /// <summary>A string: a burst of noise goes round and gets duller each time.</summary>
    private static Wave Pluck(Random random, float pitch, float seconds, float brightness)
    {
        var note = new Wave(seconds);
        var period = Wave.Rate / pitch - 0.5f;
        var line = new float[(int)(period - 0.2f)];
        // The rest of the period is less than a sample: an all-pass filter waits that long.
        var rest = period - line.Length;
        var wait = (1 - rest) / (1 + rest);
        var soft = 0f;
        for (var i = 0; i < line.Length; i++)
            line[i] = soft = float.Lerp(soft, random.NextSingle() * 2 - 1, brightness);
        // What the burst has on one side would stay in the string as a hum that nobody can hear.
        var offset = line.Average();
        foreach (ref var sample in line.AsSpan())
            sample -= offset;
        var (previous, before, after, fade) = (0f, 0f, 0f, MathF.Pow(0.5f, 1 / (pitch * 0.55f)));
        for (var i = 0; i < note.Samples.Length; i++)
        {
            var at = i % line.Length;
            var dulled = fade * (line[at] + previous) / 2;
            previous = line[at];
            after = wait * dulled + before - wait * after;
            before = dulled;
            note.Samples[i] = line[at] = after;
        }
        return note.Shape(time => Math.Min(time / 0.002f, 1) * Math.Clamp((seconds - time) / 0.3f, 0, 1));
    }

    private static void AddPad(Wave left, Wave right, float from, float seconds, int root, bool minor)
    {
        foreach (var tone in (ReadOnlySpan<int>)[0, minor ? 3 : 4, 7, 12])
        {
            var pitch = 110 * Half(root + tone);
            left.AddAround(Hum(pitch * 0.9985f), from, 0.05f);
            right.AddAround(Hum(pitch * 1.0015f), from, 0.05f);
        }

        Wave Hum(float pitch) => new Wave(seconds).AddTone(pitch, 1).AddTone(pitch * 2, 0.4f).AddTone(pitch * 3, 0.16f)
            .Shape(Envelope.Swell(1, 0, seconds));
    }
}
