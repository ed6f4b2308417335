namespace Murvel.Platform.Audio;

/// <summary>Three tones. All tones of the music are half tones above the A below middle C.</summary>
internal readonly record struct Chord(int Root, bool IsMinor)
{
    /// <summary>Chords by their names: "C" is a major one, "Am" a minor one.</summary>
    public static Chord[] Row(string names) => [.. names.Split(' ').Select(name => new Chord("EF.G.A..C.D".IndexOf(name[0]) - 5, name.EndsWith('m')))];

    /// <summary>Counts upwards: 0 is the root, 3 its octave.</summary>
    public int Tone(int number) => Root + number / 3 * 12 + (number % 3) switch { 0 => 0, 1 => IsMinor ? 3 : 4, _ => 7 };

    /// <summary>The tone of this chord, in any octave, that is next to another tone.</summary>
    public int Nearest(int tone)
    {
        for (var step = 0; ; step++)
        {
            if (Has(tone - step))
                return tone - step;
            if (Has(tone + step))
                return tone + step;
        }
    }

    private bool Has(int tone) => ((tone - Root) % 12 + 12) % 12 is var above && (above is 0 or 7 || above == (IsMinor ? 3 : 4));
}
