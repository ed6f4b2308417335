/*
 * Makes endless background sounds from filtered noise and sliding tones, with the random choices
 * drawn from the seed. Wind and Birds pass Wave.Later a function that returns a left and a right
 * wave, while Fire builds a single wave and turns it into a clip itself. WindFor and Choir do the
 * work for the first two and also serve as layers of Scenery; Choir gets its melodies from Song.
 */
using Murvel.Platform.Assets;

namespace Murvel.Platform.Audio;

/// <summary>What is always there. All of these repeat without a seam.</summary>
public static partial class Ambience
{
    /// <summary>Wind in leaves; it comes and goes.</summary>
    /// <param name="force">0 is a breath, 1 a storm.</param>
    [Recipe("snd/wind")]
    public static AudioClip Wind(float force = 0.3f, int seed = 0) =>
        Wave.Later(16, () => (WindFor(force, seed), WindFor(force, seed + 1)));

    /// <summary>A few birds, some near, some far.</summary>
    [Recipe("snd/birds")]
    public static AudioClip Birds(int seed = 0) => Wave.Later(24, () => Choir(seed, 24));

    /// <summary>A fire that crackles.</summary>
    [Recipe("snd/fire")]
    public static AudioClip Fire(int seed = 0)
    {
        var random = new Random(seed + 21);
        var wave = new Wave(9).AddNoise(random, time => 0.45f + 0.12f * MathF.Sin(time * 5.3f)).BandPass(420, 0.6f);
        // The cubed volume leaves a few loud cracks among many faint ones. The longest lasts 0.046
        // seconds and starts before 8.8, so each fits into the 9.
        for (var i = 0; i < 130; i++)
        {
            var (volume, half) = (MathF.Pow(random.NextSingle(), 3), 0.0008f + 0.003f * random.NextSingle());
            var crack = new Wave(half * 12).AddNoise(random, Envelope.Strike(1, 0.0003f, half)).BandPass(1100 + 3600 * random.NextSingle(), 1.2f);
            wave.Add(crack, 8.8f * random.NextSingle(), volume);
        }
        return wave.Loop(1).ToClip(loops: true);
    }

    private static (Wave Left, Wave Right) Choir(int seed, float seconds)
    {
        var random = new Random(seed + 11);
        var (left, right) = (new Wave(seconds), new Wave(seconds));
        for (var singer = 0; singer < 4; singer++)
        {
            // Side 0 gives left 1 and right 0.3, side 1 the reverse, and 0.5 gives both 0.65.
            var (pitch, side, distance) = (2300 + 2300 * random.NextSingle(), random.NextSingle(), 0.25f + 0.75f * random.NextSingle());
            var song = Song(random, pitch);
            // A singer repeats its one song. Songs last 1.6 seconds and start at least 3.5 apart,
            // so they never overlap themselves.
            for (var time = 4 * random.NextSingle(); time < seconds; time += 3.5f + 6 * random.NextSingle())
            {
                left.AddAround(song, time, distance * (1 - 0.7f * side));
                right.AddAround(song, time + 0.0004f * side, distance * (0.3f + 0.7f * side));
            }
        }
        return (left.Room(0.5f, 0.22f, around: true), right.Room(0.5f, 0.25f, around: true));
    }

    private static Wave WindFor(float force, int seed)
    {
        var random = new Random(seed + 5);
        var (first, second) = (random.NextSingle() * 6, random.NextSingle() * 6);
        var gusts = Gusts(first, second);
        // Force widens the band, up to 730 at full gust and force 1, and adds leaves; it doesn't
        // raise the volume of this low part.
        var low = new Wave(18).AddNoise(random, time => 0.35f + 0.65f * gusts(time)).BandPass(time => 170 + (260 + 300 * force) * gusts(time), 0.7f);
        var leaves = new Wave(18).AddNoise(random, time => MathF.Pow(gusts(time), 2)).BandPass(time => 1700 + 900 * gusts(time), 0.6f);
        return low.Add(leaves, 0, 0.16f + 0.1f * force).Loop(2);

        // Stays between 0 and 1. Rounds of 8 and 3.2 seconds both fit 16 exactly, so the gusts
        // match where the sound repeats; other periods would jump there.
        static Func<float, float> Gusts(float first, float second) => time =>
            0.5f + 0.28f * MathF.Sin(MathF.Tau * time / 8 + first) + 0.22f * MathF.Sin(MathF.Tau * time / 3.2f + second);
    }

    private static Wave Song(Random random, float pitch)
    {
        var song = new Wave(1.6f);
        var calls = 2 + random.Next(5);
        var (length, slide, trill) = (0.06f + 0.09f * random.NextSingle(), random.NextSingle() * 1.2f - 0.5f, 18 + 30 * random.NextSingle());
        for (var i = 0; i < calls; i++)
        {
            var tone = pitch * (1 + 0.12f * (random.NextSingle() - 0.5f));
            // The pitch changes within a call, so the phase is summed sample by sample;
            // multiplying pitch by time would bend it wrongly. Each call starts again from 0.
            var phase = 0f;
            var call = new Wave(length + 0.01f).Add(time =>
            {
                var now = tone * (1 + slide * 0.35f * time / length + 0.03f * MathF.Sin(MathF.Tau * trill * time));
                phase += now / Wave.Rate;
                return MathF.Sin(MathF.Tau * phase) + 0.12f * MathF.Sin(MathF.Tau * 2 * phase);
            });
            // Six calls of the greatest length end after about 1.14 seconds, within the 1.6 of the
            // song.
            song.Add(call.Shape(Envelope.Swell(1, 0, length)), i * (length + 0.045f), 0.6f + 0.4f * random.NextSingle());
        }
        return song;
    }
}
