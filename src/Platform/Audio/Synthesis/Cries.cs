using Murvel.Platform.Assets;

namespace Murvel.Platform.Audio;

public enum Throat
{
    Human,
    Growling,
    Babbling,
    Chirping,
    Buzzing,
    Warbling,
    Hissing,
    Machine,
}

public enum Mood
{
    Idle,
    Angry,
    Hurt,
    Dying,
}

/// <summary>Voices: a buzzing source that is heard through two resonances, like a throat through a mouth.</summary>
public static class Cries
{
    // Half tones and lengths of syllables. With the glides these make 35 creatures that are told from each other by their call.
    private static readonly (int Tone, float Length)[][] Calls =
    [
        [(0, 2.4f)],
        [(0, 0.8f), (5, 1.6f)],
        [(7, 1.2f), (0, 1.2f)],
        [(0, 0.6f), (0, 0.6f), (7, 1.6f)],
        [(9, 0.7f), (5, 0.7f), (0, 1.4f)],
        [(0, 0.5f), (4, 0.5f), (0, 0.5f), (4, 0.5f), (9, 0.5f)],
        [(0, 1.6f), (9, 0.5f), (9, 0.5f)],
    ];

    // How the pitch moves within a syllable: at its start, towards which middle, and at its end.
    private static readonly (float From, float Middle, float To)[] Glides =
        [(0.9f, 1.05f, 1.15f), (1.3f, 1.05f, 0.75f), (0.75f, 1.5f, 0.75f), (1.5f, 0.4f, 1.5f), (0.7f, 0.9f, 1.5f)];

    /// <param name="throat">The kind of voice.</param>
    /// <param name="mood">Gives the melody.</param>
    /// <param name="pitch">Above 1 for small creatures.</param>
    /// <param name="seed">Gives the call and the vowel; one creature keeps it through all moods.</param>
    [Recipe("snd/cry")]
    public static AudioClip Cry(Throat throat = Throat.Growling, Mood mood = Mood.Idle, float pitch = 1, int seed = 0)
    {
        var (call, glide) = (Calls[seed % Calls.Length], Glides[seed / Calls.Length % Glides.Length]);
        var vowel = (0.75f + 0.08f * (seed * 5 % 8)) * MathF.Sqrt(pitch);
        var syllables = mood switch
        {
            Mood.Idle => [.. call.Select(syllable => (syllable.Tone, 0.15f * syllable.Length))],
            // The beginning of its call, slower and lower.
            Mood.Angry => [.. call.Take(2).Select(syllable => (syllable.Tone / 2 - 4, 0.2f + 0.12f * syllable.Length))],
            Mood.Hurt => [(5 + call[^1].Tone / 2, 0.2f)],
            _ => new (int Tone, float Seconds)[] { (4 + call[0].Tone / 2, 0.25f), (0, 0.65f) },
        };
        if (mood == Mood.Dying)
            glide = (1.15f, 1, 0.6f);
        var seconds = syllables.Sum(syllable => syllable.Seconds + 0.04f) + 0.2f;
        return Wave.Soon(seconds, () =>
        {
            var (random, wave, from) = (new Random(seed * 13 + (int)throat), new Wave(seconds), 0f);
            foreach (var (tone, length) in syllables)
            {
                var step = pitch * MathF.Pow(2, tone / 12f);
                wave.Add(Syllable(random, throat, length, vowel, mood == Mood.Angry, Melody), from);
                from += length + 0.04f;

                float Melody(float share) =>
                    step * float.Lerp(float.Lerp(glide.From, glide.Middle, share), float.Lerp(glide.Middle, glide.To, share), share);
            }
            return wave.Room(0.12f, 0.06f);
        });
    }

    private static Wave Syllable(Random random, Throat throat, float length, float vowel, bool rough, Func<float, float> melody)
    {
        var (tone, low, high, breath, flutter, depth) = throat switch
        {
            Throat.Human => (128f, 620f, 1150f, 0.25f, 6f, 0.015f),
            Throat.Growling => (170, 520, 1250, 0.15f, 27, 0.06f),
            Throat.Babbling => (290, 700, 1900, 0.06f, 9, 0.07f),
            Throat.Chirping => (1250, 1500, 3100, 0.02f, 23, 0.1f),
            Throat.Buzzing => (210, 1500, 3300, 0.1f, 48, 0.16f),
            Throat.Warbling => (480, 560, 1100, 0.02f, 7, 0.14f),
            Throat.Hissing => (340, 2600, 5200, 1.6f, 14, 0.05f),
            _ => (230, 900, 2400, 0.03f, 0, 0),
        };
        var phase = 0f;
        var source = new Wave(length).Add(time =>
        {
            // A machine doesn't glide: it steps from note to note.
            var share = throat == Throat.Machine ? MathF.Floor(time / length * 5) / 4 : time / length;
            phase = (phase + tone * melody(share) * (1 + depth * MathF.Sin(MathF.Tau * flutter * time)) / Wave.Rate) % 1;
            var buzz = (1 - 2 * phase) * (rough ? 0.7f + 0.3f * MathF.Sin(MathF.Tau * 34 * time) : 1);
            return buzz + (random.NextSingle() * 2 - 1) * breath * (rough ? 2 : 1);
        }).Shape(time => Math.Min(time / 0.02f, 1) * Math.Min((length - time) / (0.45f * length), 1));

        // The mouth opens and closes again.
        float Mouth(float time) => vowel * (0.75f + 0.35f * MathF.Sin(MathF.PI * time / length));
        var upper = new Wave(length).Add(source).BandPass(time => high * Mouth(time), 2.5f);
        return source.BandPass(time => low * Mouth(time), 1.8f).Add(upper, 0, 0.7f);
    }
}
