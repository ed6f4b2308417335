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
    /// <param name="throat">The kind of voice.</param>
    /// <param name="mood">Gives the melody.</param>
    /// <param name="pitch">Above 1 for small creatures.</param>
    /// <param name="seed">Gives the vowels and the number of syllables; one creature keeps it through all moods.</param>
    [Recipe("snd/cry")]
    public static AudioClip Cry(Throat throat = Throat.Growling, Mood mood = Mood.Idle, float pitch = 1, int seed = 0)
    {
        var random = new Random(seed * 13 + (int)throat);
        var (chatter, vowel) = (1 + random.Next(3), 0.8f + 0.5f * random.NextSingle());
        var (syllables, length, from, middle, to) = mood switch
        {
            Mood.Idle => (chatter, 0.36f / MathF.Sqrt(chatter), 0.92f, 1.08f, 1 + 0.3f * (random.NextSingle() - 0.3f)),
            Mood.Angry => (1 + chatter / 3, 0.42f, 0.8f, 1.2f, 0.95f),
            Mood.Hurt => (1, 0.2f, 1.45f, 1.35f, 1f),
            _ => (1, 0.85f, 1.3f, 1.05f, 0.55f),
        };
        var seconds = syllables * (length + 0.04f) + 0.2f;
        return Wave.Soon(seconds, () =>
        {
            var wave = new Wave(seconds);
            for (var i = 0; i < syllables; i++)
            {
                var step = pitch * (1 + 0.09f * i * (seed % 2 == 0 ? 1 : -1));
                var syllable = Syllable(random, throat, length, vowel * MathF.Sqrt(pitch), mood == Mood.Angry, share =>
                    step * float.Lerp(float.Lerp(from, middle, share), float.Lerp(middle, to, share), share));
                wave.Add(syllable, i * (length + 0.04f));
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
