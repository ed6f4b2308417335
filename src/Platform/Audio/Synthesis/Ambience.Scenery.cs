/*
 * Builds one stereo track of 16 seconds from up to seven layers, each with its own share. Scenery
 * hands Wave.Later a function that adds the layers to a left and a right wave. Rain, river and
 * cave lay a bed with Noise and let Sprinkle scatter Drops over it; surf is Noise alone and
 * crickets are tones. Wind and birds come from WindFor and Choir, which the single ambiences use
 * too.
 */
using Murvel.Platform.Assets;

namespace Murvel.Platform.Audio;

/// <content>The whole sound of a place in one track.</content>
public static partial class Ambience
{
    /// <summary>
    /// WindFor has its own 18 seconds and a Loop of 2 written out, which suit 16, so this can't
    /// change alone.
    /// </summary>
    private const float ScenerySeconds = 16;

    /// <summary>Each layer has its share of the volume, 0 to 1; the loudest one tells how loud the whole is.</summary>
    [Recipe("snd/scenery")]
    public static AudioClip Scenery(
        float wind = 0, float birds = 0, float crickets = 0, float rain = 0, float river = 0, float surf = 0, float cave = 0, int seed = 0)
    {
        var loudest = new[] { wind, birds, crickets, rain, river, surf, cave }.Max();
        return Wave.Later(ScenerySeconds, () =>
        {
            var (left, right) = (new Wave(ScenerySeconds), new Wave(ScenerySeconds));
            if (birds > 0)
            {
                // Birds bypass Mix because both ears must hear the same singers; Choir returns the
                // two sides as a pair.
                var choir = Choir(seed, ScenerySeconds);
                left.Add(choir.Left.Level(birds));
                right.Add(choir.Right.Level(birds));
            }
            Mix(wind, random => WindFor(wind, random.Next()));
            Mix(crickets * 0.4f, Crickets);
            Mix(rain, Rain);
            Mix(river, River);
            Mix(surf, Surf);
            Mix(cave, Cave);
            return (left, right);

            void Mix(float share, Func<Random, Wave> make)
            {
                if (share <= 0)
                    return;
                // Seed 3 gives the ears 6 and 7, so their noise differs. Each layer starts a fresh
                // Random, so adding one leaves the others unchanged.
                left.Add(make(new Random(2 * seed)).Level(share));
                right.Add(make(new Random(2 * seed + 1)).Level(share));
            }
        });
    }

    private static Wave Noise(Random random, Func<float, float> volume, Func<float, float> pitch, float resonance) =>
        new Wave(ScenerySeconds + 1).AddNoise(random, volume).BandPass(pitch, resonance).Loop(1);

    /// <summary>Adds a short sound at so many random moments, mostly softly.</summary>
    private static Wave Sprinkle(Wave wave, Random random, int count, float volume, Func<Wave> make)
    {
        // Cubing keeps most sounds soft: a draw of 0.5 gives 0.275 of the volume, and the top is
        // just under 1.15.
        for (var i = 0; i < count; i++)
            wave.AddAround(make(), ScenerySeconds * random.NextSingle(), volume * (0.15f + MathF.Pow(random.NextSingle(), 3)));
        return wave;
    }

    /// <summary>
    /// The squared time makes the pitch rise, to double after 0.1 seconds. After eight halvings
    /// 1/256 is left, so the end doesn't click.
    /// </summary>
    private static Wave Drop(float pitch, float half) =>
        new Wave(half * 8).Add(time => MathF.Sin(MathF.Tau * pitch * (time + 5 * time * time)) * MathF.Pow(0.5f, time / half));

    private static Wave Crickets(Random random)
    {
        var wave = new Wave(ScenerySeconds);
        for (var cricket = 0; cricket < 3; cricket++)
        {
            var chirp = new Wave(0.13f).AddTone(3700 + 1100 * random.NextSingle(), 1)
                .Shape(time => MathF.Pow(MathF.Sin(MathF.PI * time / 0.13f * 4), 2));
            var (pause, distance) = (0.38f + 0.4f * random.NextSingle(), 0.3f + 0.7f * random.NextSingle());
            // The shortest pause, 0.38, outlasts a chirp of 0.13. One time in nine it is five
            // times as long.
            for (var time = random.NextSingle(); time < ScenerySeconds; time += pause * (random.Next(9) == 0 ? 5 : 1))
                wave.AddAround(chirp, time, distance);
        }
        return wave.Room(0.3f, 0.12f, around: true);
    }

    /// <summary>Mostly a patter: a hiss would bury all that is said and struck meanwhile.</summary>
    private static Wave Rain(Random random) => Sprinkle(
        Noise(random, time => 0.5f + 0.1f * MathF.Sin(time * 1.2f), _ => 620, 0.5f), random, 1500, 0.6f,
        () => Drop(700 + 1900 * random.NextSingle(), 0.0025f));

    private static Wave River(Random random) => Sprinkle(
        Noise(random, _ => 0.8f, time => 800 + 120 * MathF.Sin(time * 2.3f), 0.5f), random, 700, 0.22f,
        () => Drop(380 + 1100 * random.NextSingle(), 0.008f));

    private static Wave Surf(Random random)
    {
        var shift = 0.08f * random.NextSingle();
        // Swell peaks about 2.3 seconds into each 8 and is back at its beginning after 16, so the
        // extra second continues smoothly.
        return Noise(random, time => 0.15f + Swell(time), time => 300 + 1300 * Swell(time), 0.5f);

        // Two breakers in a round: each rises fast and runs out slowly.
        float Swell(float time) => MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow((2 * time / ScenerySeconds + shift) % 1, 0.55f)), 2);
    }

    private static Wave Cave(Random random) => Sprinkle(
        Noise(random, time => 0.8f + 0.2f * MathF.Sin(time * 0.8f), _ => 95, 1.5f).Add(Noise(random, _ => 0.5f, _ => 380, 1.5f)), random, 11, 0.25f,
        () => Drop(900 + 1200 * random.NextSingle(), 0.012f)).Room(0.8f, 0.45f, around: true);
}
