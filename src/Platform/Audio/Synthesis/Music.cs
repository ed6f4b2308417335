using Murvel.Platform.Assets;

namespace Murvel.Platform.Audio;

/// <summary>
/// A song without words. Its verse has a tune that comes home, its bridge another one over other chords, and between them the chords are
/// left alone for a while. It repeats without a seam.
/// </summary>
public static partial class Music
{
    private enum Lead
    {
        None,
        Strings,
        Duet,
        Flute,
    }

    private static readonly (bool IsBridge, int First, int Bars, Lead Lead)[] Form =
    [
        (false, 0, 4, Lead.None),
        (false, 0, 8, Lead.Strings),
        (false, 0, 8, Lead.Duet),
        (true, 0, 8, Lead.Flute),
        (false, 4, 4, Lead.None),
        (false, 0, 8, Lead.Duet),
        (true, 0, 8, Lead.Strings),
    ];

    // Each verse ends at home, each bridge on the way there.
    private static readonly (string Verse, string Bridge)[] Rows =
    [
        ("C G Am F C F G C", "Am F C G Am F Dm G"),
        ("F C G Am F C G C", "Dm F C G Dm F G G"),
        ("Am F C G Am Dm Em Am", "F G C Am F G Dm Em"),
        ("Am Em F C Dm Am Em Am", "F C Dm Am F G Em Em"),
        ("Am Am F G Am C G Am", "Dm Am F G Dm F G Em"),
        ("C F C G Am F G C", "F G Em Am Dm F G G"),
    ];

    // What the low string and the others pluck in a bar: at which beat, and which tone of the chord, its octave being the third.
    private static readonly (float Beat, int Tone)[][] Basses = [[(0, 0), (2, 2)], [(0, 0), (1.5f, 0), (3, 2)], [(0, 0)]];
    private static readonly (float Beat, int Tone)[][] Patterns =
    [
        [(1, 3), (1.5f, 4), (2.5f, 5), (3.5f, 4)],
        [(0.5f, 3), (1, 4), (1.5f, 5), (2.5f, 3), (3, 4), (3.5f, 5)],
        [(1, 5), (2, 4), (3, 3)],
        [(0, 3), (1, 5), (2.5f, 6), (3, 5)],
        [(0.5f, 3), (1, 3), (2.5f, 4), (3, 3), (3.5f, 4)],
    ];

    /// <param name="seed">Chooses the chords, how they are plucked, and the tunes.</param>
    /// <param name="tempo">Beats a minute; the piece has 192 beats.</param>
    /// <param name="key">Half tones above C major and A minor.</param>
    /// <param name="drums">How loud they are, 0 to 1.</param>
    [Recipe("snd/music")]
    public static AudioClip Piece(int seed = 0, float tempo = 76, int key = 0, float drums = 0)
    {
        var seconds = Form.Sum(part => part.Bars) * 4 * 60 / tempo;
        return Wave.Later(seconds, () => Compose(new Score(seconds, 60 / tempo, key, new Random(7919 * seed + 3)), seed, drums));
    }

    private static (Wave Left, Wave Right) Compose(Score score, int seed, float drums)
    {
        var (verse, bridge) = Rows[seed % Rows.Length];
        var (verseChords, bridgeChords) = (Chord.Row(verse), Chord.Row(bridge));
        var (verseTune, bridgeTune) = (Tune.Write(score.Random, verseChords, 6), Tune.Write(score.Random, bridgeChords, 8));
        var bar = 0;
        foreach (var (isBridge, first, bars, lead) in Form)
        {
            var chords = isBridge ? bridgeChords : verseChords;
            var pattern = Patterns[(seed + (isBridge ? 2 : 0)) % Patterns.Length];
            for (var i = 0; i < bars; i++)
                Accompany(score, 4 * (bar + i), chords[first + i], Basses[drums > 0.8f ? 1 : lead == Lead.None ? 2 : 0], pattern);
            if (lead != Lead.None)
                Sing(score, 4 * bar, isBridge ? bridgeTune : verseTune, lead);
            if (drums > 0)
                Drum(score, 4 * bar, bars, lead == Lead.None ? drums * 0.6f : drums);
            bar += bars;
        }
        return (score.Left.LowPass(7500, around: true).Room(0.42f, 0.5f, around: true), score.Right.LowPass(7500, around: true).Room(0.42f, 0.56f, around: true));
    }

    private static void Accompany(Score score, float from, Chord chord, (float Beat, int Tone)[] bass, (float Beat, int Tone)[] pattern)
    {
        score.AddPad(from, chord);
        foreach (var (beat, tone) in bass)
            score.Add(score.Pluck(chord.Tone(tone) - 12, 2.4f, 0.4f), from + beat, 0.34f, 0.5f);
        foreach (var (beat, tone) in pattern)
            score.Add(score.Pluck(chord.Tone(tone), 1.6f, 0.5f), from + beat, 0.13f, 0.3f);
    }

    private static void Sing(Score score, float from, IReadOnlyList<Note> tune, Lead lead)
    {
        foreach (var (beat, tone, beats, second) in tune)
        {
            // Nobody plays exactly on the beat.
            var at = from + beat + 0.015f * score.Random.NextSingle();
            if (lead == Lead.Flute)
                score.Add(score.Blow(tone, beats), at, 0.2f, 0.55f);
            else
                score.Add(score.Pluck(tone, 1.9f, 0.62f), at, 0.32f, 0.62f);
            if (lead == Lead.Duet && second is { } below)
                score.Add(score.Blow(below, beats), at, 0.09f, 0.4f);
        }
    }

    /// <summary>A deep drum with a limp, a rim on the off-beats, and a shaker.</summary>
    private static void Drum(Score score, float from, int bars, float volume)
    {
        var drum = new Wave(0.5f).AddRing(62, 1, 0.06f).AddRing(104, 0.7f, 0.03f).AddRing(190, 0.3f, 0.02f);
        var rim = new Wave(0.15f).AddNoise(score.Random, Envelope.Strike(1, 0.001f, 0.014f)).BandPass(1500, 0.9f).AddRing(330, 0.3f, 0.012f);
        var shaker = new Wave(0.08f).AddNoise(score.Random, Envelope.Swell(0.5f, 0, 0.07f)).BandPass(6000, 0.8f);
        for (var eighth = 0; eighth < bars * 8; eighth++)
        {
            var at = from + eighth / 2f;
            score.Add(shaker, at, volume * (eighth % 2 == 0 ? 0.1f : 0.2f), 0.7f);
            // The last bar leads over.
            if (eighth % 8 is 0 or 3 or 4 || eighth >= bars * 8 - 3)
                score.Add(drum, at, volume * 0.45f, 0.5f);
            if (eighth % 4 == 2)
                score.Add(rim, at, volume * 0.4f, 0.4f);
        }
    }
}
