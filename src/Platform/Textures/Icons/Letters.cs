/*
 * Holds each character as text and turns it into strokes of numbers, placed and scaled for the
 * caller. Each array is the stroke width followed by x and y of every point, the layout that
 * Outlines.Make takes for a "line" or "bow".
 */
namespace Murvel.Platform.Textures.Icons;

/// <summary>Capital letters and digits as lines on a field of 4 by 6, for tiles that stand in for icons.</summary>
internal static class Letters
{
    /// <summary>
    /// Each pair of digits is one point, x from 0 to 4 and then y from 0 to 6, counted from the
    /// lower left. Spaces join points into a stroke and a comma lifts the pen.
    /// </summary>
    private static readonly Dictionary<char, string> Lines = new()
    {
        ['A'] = "00 26 40,12 32", ['B'] = "00 06 36 45 33 03 33 42 30 00", ['C'] = "45 36 16 05 01 10 30 41", ['D'] = "00 06 26 44 42 20 00",
        ['E'] = "40 00 06 46,03 33", ['F'] = "00 06 46,03 33", ['G'] = "45 36 16 05 01 10 30 41 43 23", ['H'] = "00 06,40 46,03 43", ['I'] = "20 26",
        ['J'] = "46 41 30 10 01", ['K'] = "00 06,46 03 40", ['L'] = "06 00 40", ['M'] = "00 06 23 46 40", ['N'] = "00 06 40 46",
        ['O'] = "10 01 05 16 36 45 41 30 10", ['P'] = "00 06 36 45 44 33 03", ['Q'] = "10 01 05 16 36 45 41 30 10,22 40", ['R'] = "00 06 36 45 44 33 03,23 40",
        ['S'] = "45 36 16 05 04 13 33 42 41 30 10 01", ['T'] = "06 46,26 20", ['U'] = "06 01 10 30 41 46", ['V'] = "06 20 46", ['W'] = "06 10 23 30 46",
        ['X'] = "00 46,06 40", ['Y'] = "06 23 46,23 20", ['Z'] = "06 46 00 40", ['0'] = "10 01 05 16 36 45 41 30 10", ['1'] = "04 26 20",
        ['2'] = "05 16 36 45 44 00 40", ['3'] = "05 16 36 45 44 33 23,33 42 41 30 10 01", ['4'] = "30 36 02 42", ['5'] = "46 06 03 33 42 41 30 10 01",
        ['6'] = "45 36 16 05 01 10 30 41 42 33 03", ['7'] = "06 46 10", ['8'] = "13 04 05 16 36 45 44 33 13 02 01 10 30 41 42 33",
        ['9'] = "01 10 30 41 45 36 16 05 04 13 43",
    };

    /// <summary>Strokes through points, with the lower left corner and the height given; none for other characters.</summary>
    public static IEnumerable<float[]> Strokes(char letter, float left, float bottom, float height, float width)
    {
        if (!Lines.TryGetValue(char.ToUpperInvariant(letter), out var lines))
            yield break;
        foreach (var line in lines.Split(','))
        {
            var numbers = new List<float> { width };
            foreach (var point in line.Split(' '))
            {
                // A sixth of the height is one unit on both axes, so a letter is two thirds as
                // wide as it is high. For '1' with left 10, bottom 20 and height 60, "04 26 20"
                // becomes (10, 60), (30, 80), (30, 20).
                numbers.Add(left + (point[0] - '0') * height / 6);
                numbers.Add(bottom + (point[1] - '0') * height / 6);
            }
            yield return numbers.ToArray();
        }
    }
}
