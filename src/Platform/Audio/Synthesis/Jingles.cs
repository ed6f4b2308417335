using Murvel.Platform.Assets;

namespace Murvel.Platform.Audio;

public enum Instrument
{
    Bell,
    Wood,
    Horn,
}

/// <summary>A few notes that tell the player something.</summary>
public static class Jingles
{
    /// <param name="notes">Half tones above the key, one after another.</param>
    /// <param name="on">What plays them.</param>
    /// <param name="key">Hertz.</param>
    /// <param name="step">Seconds from note to note.</param>
    /// <param name="ring">Seconds until a note is half as loud; the last one rings longer.</param>
    [Recipe("snd/jingle")]
    public static AudioClip Jingle(List<int> notes, Instrument on = Instrument.Bell, float key = 523.3f, float step = 0.09f, float ring = 0.1f)
    {
        var seconds = notes.Count * step + 9 * ring;
        return Wave.Soon(seconds, () =>
        {
            var wave = new Wave(seconds);
            for (var i = 0; i < notes.Count; i++)
                wave.Add(Note(on, key * MathF.Pow(2, notes[i] / 12f), i == notes.Count - 1 ? ring * 1.5f : ring), i * step);
            return wave.Room(0.25f, Math.Min(ring, 0.2f));
        });
    }

    /// <summary>A wheel that runs out, or winds up.</summary>
    /// <param name="seconds">How long it turns.</param>
    /// <param name="from">Ticks a second at the start.</param>
    /// <param name="to">The same at the end.</param>
    [Recipe("snd/ticks")]
    public static AudioClip Ticks(float seconds = 3, float from = 24, float to = 3) => Wave.Soon(seconds + 0.1f, () =>
    {
        var (wave, tick) = (new Wave(seconds + 0.1f), Note(Instrument.Wood, 1100, 0.005f));
        for (var time = 0f; time < seconds; time += 1 / Math.Max(float.Lerp(from, to, time / seconds), 1))
            wave.Add(tick, time);
        return wave;
    });

    private static Wave Note(Instrument on, float pitch, float half)
    {
        var note = new Wave(half * 7);
        switch (on)
        {
            case Instrument.Wood:
                note.AddRing(pitch, 0.7f, half).AddRing(pitch * 3.9f, 0.25f, half * 0.2f);
                break;
            case Instrument.Horn:
                for (var overtone = 1; overtone <= 7; overtone++)
                    note.AddRing(pitch * overtone, 0.5f / overtone, half * (1.3f - 0.08f * overtone));
                break;
            default:
                note.AddRing(pitch, 0.6f, half).AddRing(pitch * 2, 0.2f, half * 0.7f).AddRing(pitch * 3.01f, 0.1f, half * 0.4f)
                    .AddRing(pitch * 4.2f, 0.06f, half * 0.25f);
                break;
        }
        return note.Shape(time => Math.Min(time / (on == Instrument.Horn ? 0.035f : 0.002f), 1));
    }
}
