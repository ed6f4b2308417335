/*
 * Builds the noises of steps, blows, swings and thunder from fading rings and filtered noise. A
 * recipe seeds its own Random, layers sounds into one Wave and ends in ToClip, except Thunder,
 * which hands its building to Wave.Soon. Knock is the basic grain; Crunch and Crumbs scatter many
 * of them, and Splash makes the water that Step and Hit share. The helpers mix into the wave they
 * are given and return it, so calls can be nested. A filter shapes only what is already in the
 * wave, and the random draws come in a fixed order, so moving a call changes the sound.
 */
using Murvel.Platform.Assets;

namespace Murvel.Platform.Audio;

/// <summary>
/// The number of a material goes into the seeds of Step and Hit, so reordering these changes how
/// existing seeds sound.
/// </summary>
public enum SoundMaterial
{
    Grass,
    Dirt,
    Sand,
    Snow,
    Stone,
    Wood,
    Metal,
    Flesh,
    Water,
}

/// <summary>Steps and blows. Another seed gives another one of the same kind.</summary>
public static partial class Impacts
{
    /// <summary>One foot: first the heel, then the sole.</summary>
    [Recipe("snd/step")]
    public static AudioClip Step(SoundMaterial on = SoundMaterial.Grass, int seed = 0)
    {
        // There are fewer than 31 materials, so neighbouring seeds don't meet: seed 0 gives 0 to
        // 8, and seed 1 starts at 31.
        var random = new Random(seed * 31 + (int)on);
        var wave = new Wave(0.4f);
        // The sole lands 0.055 to 0.075 seconds after the heel. It is drawn for all materials,
        // even those with a single knock, so removing it there would shift the later draws.
        var roll = 0.055f + 0.02f * random.NextSingle();
        switch (on)
        {
            case SoundMaterial.Stone:
                Knock(wave, random, 0, 0.5f, 1900, 0.006f).AddRing(330 + 50 * random.NextSingle(), 0.35f, 0.011f);
                return Knock(wave, random, roll, 0.34f, 1300, 0.009f).Room(0.12f, 0.05f).ToClip();
            case SoundMaterial.Wood:
                // Small speakers play only the upper tones of the board.
                wave.AddRing(118 + 16 * random.NextSingle(), 0.32f, 0.028f).AddRing(287 + 30 * random.NextSingle(), 0.5f, 0.018f)
                    .AddRing(520 + 60 * random.NextSingle(), 0.34f, 0.012f);
                return Knock(Knock(wave, random, 0, 0.5f, 900, 0.01f), random, roll, 0.36f, 1150, 0.012f).Room(0.14f, 0.06f).ToClip();
            case SoundMaterial.Metal:
                wave.AddRing(412, 0.3f, 0.05f).AddRing(1087, 0.22f, 0.04f).AddRing(1723, 0.12f, 0.03f);
                return Knock(wave, random, 0, 0.4f, 2200, 0.005f).Room(0.2f, 0.08f).ToClip();
            case SoundMaterial.Water:
                return Splash(random).ToClip();
            case SoundMaterial.Snow:
                // Snow, sand and dirt differ in how dense and bright their grains are: 90 in 0.16
                // seconds here, but only 26 in 0.1 for dirt.
                return Crunch(wave, random, 90, 0.16f, 1500, 4200).LowPass(5200).ToClip();
            case SoundMaterial.Sand:
                return Crunch(wave, random, 140, 0.15f, 2200, 5200).LowPass(6500).ToClip();
            case SoundMaterial.Dirt:
                wave.AddRing(82, 0.3f, 0.025f).AddRing(290, 0.2f, 0.012f);
                return Crunch(wave, random, 26, 0.1f, 700, 2600).LowPass(3800).ToClip();
            default:
                // Blades brush along the shoe, and the ground below is soft.
                wave.AddNoise(random, Envelope.Swell(0.34f, 0, 0.17f)).BandPass(time => 2300 + 5200 * time, 0.9f);
                // The soft ground joins after the band-pass, whose centre starts at 2300 hertz and
                // would nearly swallow a tone of 74 to 84.
                wave.Add(new Wave(0.2f).AddRing(74 + 10 * random.NextSingle(), 0.2f, 0.022f));
                return Crunch(wave, random, 16, 0.15f, 1800, 4600).LowPass(7000).ToClip();
        }
    }

    /// <summary>Something hard meets a material.</summary>
    /// <param name="size">1 is a fist-sized thing; greater ones sound deeper and longer.</param>
    [Recipe("snd/hit")]
    public static AudioClip Hit(SoundMaterial of = SoundMaterial.Wood, int seed = 0, float size = 1)
    {
        var random = new Random(seed * 17 + (int)of);
        // Metal needs the room: its slowest ring halves every 0.2 seconds, so 1.4 seconds hold
        // seven halvings, down to under one percent.
        var wave = new Wave(of == SoundMaterial.Metal ? 1.4f : 0.6f);
        // Size 4 halves the pitch of the rings, so 523 hertz becomes about 262; the knocks keep
        // theirs. Size must be above zero, because its root divides.
        var pitch = (0.94f + 0.12f * random.NextSingle()) / MathF.Sqrt(size);
        switch (of)
        {
            case SoundMaterial.Metal:
                // The tones of a plate don't fit together, which is what makes it sound like metal.
                foreach (var (tone, volume, half) in (ReadOnlySpan<(float, float, float)>)
                    [(523, 0.5f, 0.2f), (1187, 0.42f, 0.16f), (1811, 0.34f, 0.11f), (2643, 0.26f, 0.08f), (3719, 0.18f, 0.05f), (5130, 0.1f, 0.03f)])
                    wave.AddRing(tone * pitch, volume, half, random.NextSingle());
                return Knock(wave, random, 0, 0.5f, 3800, 0.004f).Room(0.18f, 0.12f).ToClip();
            case SoundMaterial.Stone:
                wave.AddRing(640 * pitch, 0.4f, 0.012f).AddRing(1490 * pitch, 0.34f, 0.009f)
                    .AddRing(2870 * pitch, 0.22f, 0.006f).AddRing(170 * pitch, 0.5f, 0.02f);
                return Crumbs(Knock(wave, random, 0, 0.6f, 3000, 0.005f), random, 9, 0.08f, 0.35f, 2600).Room(0.14f, 0.08f).ToClip();
            case SoundMaterial.Flesh:
                // The thud, and the slap that small speakers can play too.
                wave.AddRing(96 * pitch, 0.5f, 0.03f).AddRing(215 * pitch, 0.3f, 0.02f).AddRing(340 * pitch, 0.4f, 0.014f);
                // The second knock comes 6 milliseconds after the first, too soon to be heard as
                // another blow.
                return Knock(Knock(wave, random, 0, 0.9f, 700, 0.016f), random, 0.006f, 0.7f, 1700, 0.011f).LowPass(3600).ToClip();
            case SoundMaterial.Water:
                return Splash(random).ToClip();
            case SoundMaterial.Wood:
                wave.AddRing(163 * pitch, 0.45f, 0.035f).AddRing(389 * pitch, 0.6f, 0.024f)
                    .AddRing(706 * pitch, 0.34f, 0.016f).AddRing(1210 * pitch, 0.16f, 0.01f);
                return Knock(wave, random, 0, 0.5f, 2100, 0.006f).Room(0.12f, 0.07f).ToClip();
            default:
                // Grass, dirt, sand and snow all end here and differ only through the seed.
                wave.AddRing(70 * pitch, 0.9f, 0.04f);
                return Crunch(Knock(wave, random, 0, 0.5f, 480, 0.02f), random, 24, 0.14f, 800, 2600).LowPass(3200).ToClip();
        }
    }

    /// <summary>An axe in a trunk: the blade cracks, the trunk answers, and a few chips fall.</summary>
    [Recipe("snd/chop")]
    public static AudioClip Chop(int seed = 0)
    {
        // The added number keeps the same seed from drawing alike in Chop, Swing and Thunder: seed
        // 0 becomes 900, 300 and 400.
        var random = new Random(seed + 900);
        var pitch = 0.94f + 0.12f * random.NextSingle();
        var wave = new Wave(0.75f).AddRing(128 * pitch, 0.5f, 0.045f).AddRing(281 * pitch, 0.7f, 0.03f).AddRing(523 * pitch, 0.45f, 0.018f);
        // The result can be dropped, since Knock mixes into this very wave.
        Knock(Knock(wave, random, 0, 0.9f, 2700, 0.005f), random, 0.004f, 0.6f, 1100, 0.012f);
        return Crumbs(wave, random, 7, 0.12f, 0.5f, 1500).Room(0.2f, 0.1f).ToClip();
    }

    /// <summary>Something long cuts the air.</summary>
    [Recipe("snd/swing")]
    public static AudioClip Swing(int seed = 0, float size = 1)
    {
        var random = new Random(seed + 300);
        // Size 4 doubles the length to 0.48 seconds, while the next line halves the pitch.
        var length = 0.24f * MathF.Sqrt(size);
        var top = (1500 + 300 * random.NextSingle()) / MathF.Sqrt(size);
        // The wave outlasts the swing by 0.06 seconds. Unclamped, the sine would turn negative
        // there and pull the centre of the band below zero.
        return new Wave(length + 0.06f).AddNoise(random, Envelope.Swell(1, 0, length))
            .BandPass(time => 320 + top * MathF.Sin(MathF.PI * Math.Clamp(time / length, 0, 1)), 2.2f).ToClip();
    }

    /// <summary>A crack a moment after the flash, and a long rumble.</summary>
    [Recipe("snd/thunder")]
    public static AudioClip Thunder(int seed = 0) => Wave.Soon(3.2f, () =>
    {
        var random = new Random(seed + 400);
        var wave = new Wave(3.2f).AddNoise(random, Envelope.Strike(1, 0.02f, 0.25f, from: 0.3f));
        // The low-pass comes last so that it dulls the crack and the rumble alike.
        return wave.AddNoise(random, Envelope.Swell(0.6f, 0.5f, 3.1f)).LowPass(170);
    });

    /// <summary>A short noise around a pitch.</summary>
    private static Wave Knock(Wave wave, Random random, float from, float volume, float pitch, float half) =>
        wave.Add(new Wave(half * 12).AddNoise(random, Envelope.Strike(1, 0.0006f, half)).BandPass(pitch, 0.8f), from, volume * 1.6f);

    /// <summary>Many grains that are pressed together.</summary>
    private static Wave Crunch(Wave wave, Random random, int grains, float length, float lowest, float highest)
    {
        for (var i = 0; i < grains; i++)
        {
            // The mean of two draws gathers the grains around the middle: 0.2 and 0.6 with a
            // length of 0.16 give 0.064 seconds.
            var at = length * (random.NextSingle() + random.NextSingle()) / 2;
            var pitch = lowest + (highest - lowest) * random.NextSingle();
            // The sine runs from 0.1 to 0.95 of a half turn, so grains are loudest near the
            // middle, yet those at the edges don't vanish.
            var volume = (0.1f + 0.2f * random.NextSingle()) * MathF.Sin(MathF.PI * (0.1f + 0.85f * at / length));
            Knock(wave, random, at, volume, pitch, 0.0016f + 0.003f * random.NextSingle());
        }
        return wave;
    }

    /// <summary>Bits that fall off afterwards.</summary>
    private static Wave Crumbs(Wave wave, Random random, int count, float from, float until, float pitch)
    {
        for (var i = 0; i < count; i++)
        {
            var share = random.NextSingle();
            // One draw sets both place and loudness, so later bits are quieter: halfway, with a
            // second draw of 0.6, the volume is 0.07.
            var volume = 0.14f * (1 - share) * (0.4f + random.NextSingle());
            Knock(wave, random, from + (until - from) * share, volume, pitch * (0.7f + random.NextSingle()), 0.003f);
        }
        return wave;
    }

    private static Wave Splash(Random random)
    {
        // The band sinks from 3300 hertz towards 900 and is near 1876 after 0.1 seconds. The
        // bubbles are added later and stay unfiltered.
        var wave = new Wave(0.6f).AddNoise(random, Envelope.Strike(0.7f, 0.012f, 0.06f)).BandPass(time => 900 + 2400 * MathF.Exp(-time * 9), 0.8f);
        for (var i = 0; i < 7; i++)
        {
            // A bubble closes and rises in pitch.
            var (from, pitch, half) = (0.03f + 0.3f * random.NextSingle(), 420 + 700 * random.NextSingle(), 0.012f + 0.012f * random.NextSingle());
            // The square of time makes the pitch grow by the factor 1 + 6 * time: 420 hertz is 546
            // after 0.05 seconds. The latest bubble ends at 0.45, within the wave.
            wave.Add(new Wave(0.12f).Add(time => MathF.Sin(MathF.Tau * pitch * (time + 3 * time * time)) * MathF.Pow(0.5f, time / half)), from, 0.16f);
        }
        return wave;
    }
}
