/*
 * Makes the sounds of menus, loot and chests out of short struck tones, some with a brush of
 * noise. Tap gives the dry knocks and Note the ringing ones; Open and Close share Slide, which
 * runs either way. Only PickUp and Chest take a seed, so the others repeat exactly for the same
 * arguments.
 */
using Murvel.Platform.Assets;

namespace Murvel.Platform.Audio;

/// <summary>Short, soft, wooden: they are heard thousands of times.</summary>
public static class InterfaceSounds
{
    [Recipe("snd/click")]
    public static AudioClip Click(float pitch = 1) =>
        Tap(0.09f, 690 * pitch, 0.5f).Add(Tap(0.09f, 1040 * pitch, 0.28f), 0.004f).ToClip();

    /// <summary>Something that can't be pressed.</summary>
    [Recipe("snd/refuse")]
    public static AudioClip Refuse() => Tap(0.24f, 349, 0.6f).Add(Tap(0.12f, 311, 0.6f), 0.09f).LowPass(1400).ToClip();

    [Recipe("snd/open")]
    public static AudioClip Open() => Slide(up: true);

    [Recipe("snd/close")]
    public static AudioClip Close() => Slide(up: false);

    /// <summary>Loot goes into the bag: a rustle and two rising notes.</summary>
    [Recipe("snd/pickup")]
    public static AudioClip PickUp(int seed = 0)
    {
        var random = new Random(seed + 40);
        // Raises both notes by 0, 1 or 2 half tones, so the interval between them stays.
        var key = MathF.Pow(2, random.Next(3) / 12f);
        var wave = new Wave(0.5f).AddNoise(random, Envelope.Swell(0.2f, 0, 0.1f)).BandPass(2600, 0.9f);
        return wave.Add(Note(0.4f, 587.3f * key, 0.06f), 0.03f, 0.5f).Add(Note(0.4f, 880 * key, 0.08f), 0.1f, 0.6f).Room(0.16f, 0.1f).ToClip();
    }

    /// <summary>Something good was finished.</summary>
    [Recipe("snd/success")]
    public static AudioClip Success()
    {
        // The last note starts at 0.3 and lasts 1.1 seconds, so it fits.
        var wave = new Wave(1.5f);
        foreach (var (note, from) in (ReadOnlySpan<(float, float)>)[(523.3f, 0), (659.3f, 0.09f), (784, 0.18f), (1046.5f, 0.3f)])
            wave.Add(Note(1.1f, note, 0.17f), from, 0.5f);
        return wave.Room(0.3f, 0.2f).ToClip();
    }

    /// <summary>The lid of a chest: wood creaks, then iron knocks.</summary>
    [Recipe("snd/chest")]
    public static AudioClip Chest(int seed = 0)
    {
        var random = new Random(seed + 70);
        var wave = new Wave(0.95f);
        // A hinge sticks and slips: a row of clicks that gets faster, heard through wood.
        for (var time = 0f; time < 0.46f; time += 0.006f + 0.013f * MathF.Abs(MathF.Cos(time * 7)) + 0.002f * random.NextSingle())
        {
            var click = new Wave(0.03f).AddRing(510 + 260 * time, 0.3f, 0.004f).AddRing(1130 + 420 * time, 0.24f, 0.003f);
            // Clicks swell from 0.3 to 0.8 at the middle and sink again.
            wave.Add(click, time, 0.3f + 0.5f * MathF.Sin(MathF.PI * time / 0.46f));
        }
        wave.Add(new Wave(0.4f).AddRing(121, 0.9f, 0.04f).AddRing(267, 0.5f, 0.03f).AddRing(590, 0.2f, 0.015f), 0.5f, 0.9f);
        wave.Add(new Wave(0.2f).AddRing(1720, 0.2f, 0.012f).AddRing(2590, 0.14f, 0.01f), 0.505f, 0.7f);
        return wave.Room(0.2f, 0.1f).ToClip();
    }

    /// <summary>
    /// Higher partials fade sooner: with a half of 0.08, the second takes 0.048 seconds to halve.
    /// </summary>
    private static Wave Note(float seconds, float pitch, float half) => new Wave(seconds)
        .AddRing(pitch, 0.6f, half).AddRing(pitch * 2, 0.16f, half * 0.6f).AddRing(pitch * 3.99f, 0.07f, half * 0.25f)
        .Shape(time => Math.Min(time / 0.003f, 1));

    /// <summary>
    /// The fading is fixed, so seconds only sets the room: 0.09 holds ten halvings of the main
    /// tone.
    /// </summary>
    private static Wave Tap(float seconds, float pitch, float volume) =>
        new Wave(seconds).AddRing(pitch, volume, 0.009f).AddRing(pitch * 2.7f, volume * 0.3f, 0.004f).Shape(time => Math.Min(time / 0.0012f, 1));

    private static AudioClip Slide(bool up)
    {
        // The fixed seed gives the same noise each time. Within 0.2 seconds the band moves between
        // 700 and 2100 hertz, up or down. Falling, it would reach zero at 0.3, so the wave must
        // stay shorter than that.
        var wave = new Wave(0.28f).AddNoise(new Random(5), Envelope.Swell(0.6f, 0, 0.2f))
            .BandPass(time => up ? 700 + 7000 * time : 2100 - 7000 * time, 1.4f);
        // Opening ends in a higher tap after the sweep has begun; closing knocks almost at once.
        return wave.Add(Tap(0.2f, up ? 520 : 390, 0.5f), up ? 0.1f : 0.02f, 0.6f).ToClip();
    }
}
