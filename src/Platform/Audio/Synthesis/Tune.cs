namespace Murvel.Platform.Audio;

/// <param name="Beat">When it begins.</param>
/// <param name="Tone">Half tones above A.</param>
/// <param name="Beats">Until the next one.</param>
/// <param name="Second">What another voice may sing below it.</param>
internal readonly record struct Note(float Beat, int Tone, float Beats, int? Second);

/// <summary>Writes tunes of eight bars: a motif, an answer that stays open, the motif again, and the way home, where it rests.</summary>
internal static class Tune
{
    private const int PhraseBeats = 8;

    private static readonly int[] Scale = [0, 3, 5, 7, 10];

    private static readonly float[][] Rhythms =
        [[0, 1, 1.5f, 2, 4, 5], [0, 0.5f, 1, 3, 4, 5], [0, 1.5f, 2, 3, 4.5f, 5], [0, 2, 3, 3.5f, 4], [0, 1, 2, 2.5f, 3, 4, 6]];

    // Steps of the scale above home, on the beats.
    private static readonly int[][] Endings = [[2, 3, 1, -1, 0], [4, 3, 2, 1, 0], [1, 2, 1, -1, 0], [-1, 1, 2, 1, 0]];

    /// <param name="chords">One for each bar; the tune ends on the root of the last one.</param>
    /// <param name="middle">The step of the scale around which it moves.</param>
    public static IReadOnlyList<Note> Write(Random random, Chord[] chords, int middle)
    {
        var (motif, answer) = (Rhythms[random.Next(Rhythms.Length)], Rhythms[random.Next(Rhythms.Length)]);
        var (motifSteps, answerSteps) = (Steps(random, motif.Length), Steps(random, answer.Length));
        var home = Enumerable.Range(middle - 2, 5).First(step => (ToneOf(step) - chords[^1].Root) % 12 == 0);
        var notes = new List<Note>();
        AddPhrase(notes, chords, 0, motif, motifSteps, middle);
        AddPhrase(notes, chords, 1, answer, answerSteps, middle + 1);
        AddPhrase(notes, chords, 2, motif, motifSteps, middle);
        AddPhrase(notes, chords, 3, [0, 1, 2, 3, 4], [.. Endings[random.Next(Endings.Length)].Select(step => home - middle + step)], middle);
        return notes;
    }

    /// <summary>A line that never jumps far and never stands still.</summary>
    private static int[] Steps(Random random, int length)
    {
        var steps = new int[length];
        steps[0] = random.Next(-1, 3);
        for (var i = 1; i < length; i++)
            steps[i] = Math.Clamp(steps[i - 1] + (random.Next(2) == 0 ? -1 : 1) * (random.Next(4) == 0 ? 2 : 1), -3, 4);
        return steps;
    }

    private static void AddPhrase(List<Note> notes, Chord[] chords, int phrase, float[] rhythm, int[] steps, int from)
    {
        for (var i = 0; i < rhythm.Length; i++)
        {
            var (beat, isLast) = (rhythm[i], i == rhythm.Length - 1);
            var chord = chords[2 * phrase + (beat >= 4 ? 1 : 0)];
            var tone = ToneOf(from + steps[i]);
            // What is stressed or held belongs to the chord.
            var isStressed = beat % 2 == 0 || isLast;
            if (isStressed)
                tone = chord.Nearest(tone);
            var beats = isLast ? Math.Min(PhraseBeats - beat, 3) : rhythm[i + 1] - beat;
            notes.Add(new Note(phrase * PhraseBeats + beat, tone, beats, isStressed ? chord.Nearest(tone - 5) : null));
        }
    }

    private static int ToneOf(int step) => Scale[step % 5] + step / 5 * 12;
}
