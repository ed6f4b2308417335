/*
 * Turns a template's words into an alignment by keeping a column and a row, of which each word
 * overwrites one, so word order is free and the later of two words for one axis wins.
 */
using Murvel.Platform.Assets;

namespace Murvel.Platform.Ui;

/// <summary>Reads alignments as templates write them: <c>center</c>, <c>right middle</c>. Left and top go without saying.</summary>
internal static class AlignmentWords
{
    [ValueParser]
    public static Alignment Read(string text)
    {
        var (x, y) = (0, 0);
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            (x, y) = word switch
            {
                "left" => (0, y),
                "center" => (1, y),
                "right" => (2, y),
                "top" => (x, 0),
                "middle" => (x, 1),
                "bottom" => (x, 2),
                _ => throw new FormatException($"'{word}' is none of left, center, right, top, middle, bottom"),
            };
        }
        // "right middle" gives 1 * 3 + 2 = 5, MiddleRight.
        return (Alignment)(y * 3 + x);
    }
}
