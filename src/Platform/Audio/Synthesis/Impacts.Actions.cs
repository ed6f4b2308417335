/*
 * Makes short sounds that play once, from noise bursts, decaying rings and gliding tones. Each
 * recipe gives Wave.Soon a length and a function that fills a wave of that same length, so the two
 * must be changed together. Knock, Crunch and Crumbs add to the wave they are given and return it,
 * which is why some calls ignore the result. Body and GlidingTone make the pieces that several
 * recipes share. Whoosh, Glide and Engine use a fixed seed and sound alike each time.
 */
using Murvel.Platform.Assets;

namespace Murvel.Platform.Audio;

/// <content>What hands, mouths and weapons do.</content>
public static partial class Impacts
{
    /// <summary>Cloth, paper or leaves; lower for heavier ones.</summary>
    [Recipe("snd/rustle")]
    public static AudioClip Rustle(float seconds = 0.25f, float pitch = 2600, int seed = 0) => Wave.Soon(seconds + 0.08f, () =>
    {
        var random = new Random(seed + 500);
        var wave = new Wave(seconds + 0.08f).AddNoise(random, Envelope.Swell(0.4f, 0, seconds)).BandPass(pitch, 0.8f);
        // The count follows the length: 0.25 seconds give 22 grains, pitched around the noise from
        // 0.6 to 1.8 times its centre.
        return Crunch(wave, random, (int)(90 * seconds), seconds, pitch * 0.6f, pitch * 1.8f);
    });

    /// <summary>Air that rises or falls in pitch.</summary>
    [Recipe("snd/whoosh")]
    public static AudioClip Whoosh(float from = 300, float to = 2400, float seconds = 0.5f) => Wave.Soon(seconds + 0.3f, () =>
        new Wave(seconds + 0.3f).AddNoise(new Random(8), Envelope.Swell(1, 0, seconds))
            .BandPass(time => from * MathF.Pow(to / from, Math.Min(time / seconds, 1)), 3).Room(0.3f, 0.1f));

    /// <summary>Something cracks, and its pieces fall.</summary>
    [Recipe("snd/break")]
    public static AudioClip Break(SoundMaterial of = SoundMaterial.Wood, float size = 1, int seed = 0) => Wave.Soon(0.5f + 0.5f * size, () =>
    {
        var (random, seconds) = (new Random(seed + 600), 0.5f * size);
        // Bigger things sound lower: size 4 halves the pitch. The size must be above 0.
        var (wave, pitch) = (new Wave(0.5f + seconds), PitchOf(of) / MathF.Sqrt(size));
        Crunch(Knock(wave, random, 0, 0.9f, pitch * 6, 0.012f), random, 40, seconds * 0.5f, pitch * 3, pitch * 12);
        // The pieces start from 0.15 to 0.83 of the way through, each softer than the last, from
        // 0.6 down to 0.2. Even the ring of metal, 0.48 seconds, ends before the wave does.
        for (var i = 0; i < 5; i++)
            wave.Add(Body(of, pitch * (0.6f + 1.2f * random.NextSingle())), seconds * (0.15f + 0.17f * i), 0.6f - 0.1f * i);
        return Crumbs(wave, random, 14, seconds * 0.4f, seconds + 0.3f, pitch * 8).Room(0.2f, 0.1f);
    });

    /// <summary>A hammer at work.</summary>
    [Recipe("snd/hammer")]
    public static AudioClip Hammer(SoundMaterial on = SoundMaterial.Wood, int blows = 3, float step = 0.22f, int seed = 0) =>
        Wave.Soon(blows * step + 0.25f, () =>
        {
            var (random, wave) = (new Random(seed + 700), new Wave(blows * step + 0.25f));
            for (var i = 0; i < blows; i++)
            {
                // A nail sounds higher the deeper it sits.
                var from = i * step + 0.015f * random.NextSingle();
                // Body and knock share one start, so they are heard as a single blow.
                Knock(wave.Add(Body(on, PitchOf(on) * (1 + 0.06f * i)), from), random, from, 0.4f, 2600, 0.004f);
            }
            return wave.Room(0.16f, 0.08f);
        });

    /// <summary>A shot, or with a greater size a blast.</summary>
    [Recipe("snd/bang")]
    public static AudioClip Bang(float size = 1, int seed = 0) => Wave.Soon(0.3f + 0.35f * size, () =>
    {
        var (random, wave) = (new Random(seed + 800), new Wave(0.3f + 0.35f * size));
        // The band drops from 2690 towards 90: at size 1 it is near 283 after 0.1 seconds, at size
        // 2 still near 799. It is filtered before the ring and knock are added, which would
        // otherwise be filtered too.
        wave.AddNoise(random, Envelope.Strike(1, 0.001f, 0.035f * size)).BandPass(time => 90 + 2600 * MathF.Exp(-time * 26 / size), 0.5f);
        return Knock(wave.AddRing(110 / MathF.Sqrt(size), 0.35f, 0.03f * size), random, 0, 0.4f, 3400, 0.004f).Room(0.3f, 0.06f * size);
    });

    /// <summary>A tone that glides: a bowstring, a ray, a bubble. With grit it crackles.</summary>
    [Recipe("snd/glide")]
    public static AudioClip Glide(float from = 1800, float to = 300, float seconds = 0.25f, float grit = 0) => Wave.Soon(seconds + 0.2f, () =>
    {
        var (random, wave) = (new Random(9), new Wave(seconds + 0.2f).Add(GlidingTone(from, to, seconds)));
        // Grit 0.5 over 0.25 seconds gives 50 grains, and 0 gives none. The tone stops at seconds;
        // the remaining 0.2 is for the echo.
        return Crunch(wave, random, (int)(400 * grit * seconds), seconds, 1500, 6500).Room(0.2f, 0.08f);
    });

    [Recipe("snd/gulp")]
    public static AudioClip Gulp() => Wave.Soon(0.9f, () =>
    {
        var wave = new Wave(0.9f);
        // Each gulp falls for 0.07 seconds and then bubbles upwards, starting higher each time:
        // 190, 215, 240.
        for (var i = 0; i < 3; i++)
            wave.Add(GlidingTone(330, 150, 0.07f), 0.26f * i, 0.7f).Add(GlidingTone(190 + 25 * i, 520, 0.1f), 0.26f * i + 0.07f);
        return wave.LowPass(1400);
    });

    [Recipe("snd/munch")]
    public static AudioClip Munch(int seed = 0) => Wave.Soon(0.85f, () =>
    {
        var (random, wave) = (new Random(seed + 1000), new Wave(0.85f));
        // Bites get softer and duller as the food gives way: the upper pitch goes 3400, 2700,
        // 2000.
        for (var i = 0; i < 3; i++)
            wave.Add(Crunch(new Wave(0.2f).AddRing(120, 0.2f, 0.02f), random, 30, 0.11f, 700, 3400 - 700 * i), 0.25f * i, 1 - 0.22f * i);
        return wave;
    });

    /// <summary>A small engine that speeds up or dies; the speeds are strokes a second.</summary>
    [Recipe("snd/engine")]
    public static AudioClip Engine(float from = 7, float to = 34, float seconds = 1.4f) => Wave.Soon(seconds + 0.15f, () =>
    {
        var (random, wave) = (new Random(12), new Wave(seconds + 0.15f));
        // The gap is one divided by the speed of the moment, 0.14 seconds at 7 strokes and 0.03 at
        // 34. The minimum of 1 keeps a speed of 0 from dividing by zero and a negative one from
        // running time backwards.
        for (var time = 0f; time < seconds; time += 1 / Math.Max(float.Lerp(from, to, time / seconds), 1))
        {
            // The cylinder, its pipe, and some rattle.
            var stroke = new Wave(0.1f).AddRing(85, 0.4f, 0.012f).AddRing(270, 0.5f, 0.009f).AddRing(460, 0.35f, 0.006f);
            Knock(wave.Add(stroke, time), random, time, 0.8f, 850, 0.008f);
        }
        // Fades over the last 0.4 seconds of the wave, so strokes near the end aren't cut off.
        return wave.Shape(time => Math.Clamp((seconds + 0.15f - time) / 0.4f, 0, 1));
    });

    private static Wave GlidingTone(float from, float to, float seconds)
    {
        var phase = 0f;
        return new Wave(seconds).Add(time =>
        {
            // Glides by equal ratios, as the ear hears pitch: from 1800 to 300 the middle is about
            // 735. Both ends must be above 0. The phase is summed because the pitch moves;
            // wrapping at 1 is harmless, as both sines complete whole turns.
            phase = (phase + from * MathF.Pow(to / from, time / seconds) / Wave.Rate) % 1;
            var tone = MathF.Sin(MathF.Tau * phase) + 0.25f * MathF.Sin(2 * MathF.Tau * phase);
            // Rises within 4 milliseconds and falls to 0 at the end, so neither edge clicks.
            return 0.5f * tone * Math.Min(time / 0.004f, 1) * (1 - time / seconds);
        });
    }

    private static float PitchOf(SoundMaterial material) => material switch
    {
        SoundMaterial.Metal => 560,
        SoundMaterial.Stone => 380,
        SoundMaterial.Wood => 190,
        _ => 110,
    };

    /// <summary>How a piece of the material answers a blow.</summary>
    private static Wave Body(SoundMaterial material, float pitch)
    {
        var half = material switch { SoundMaterial.Metal => 0.06f, SoundMaterial.Stone => 0.01f, _ => 0.024f };
        // The upper rings aren't whole multiples of the lowest and die sooner, which sounds like a
        // struck thing and not a played note.
        return new Wave(half * 8).AddRing(pitch, 0.7f, half).AddRing(pitch * 2.31f, 0.45f, half * 0.7f).AddRing(pitch * 4.1f, 0.25f, half * 0.4f);
    }
}
