/*
 * Compares two texts piece by piece, where a piece is a run of digits or a run of anything else.
 * Chunk cuts the next piece from each side, CompareNumbers handles two digit runs, and the first
 * pieces that differ decide.
 */
namespace Murvel.Client.Interface;

/// <summary>Sorts texts so that "item2" comes before "item10": runs of digits compare as numbers, of any length.</summary>
public sealed class AlphanumComparatorFast : IComparer<string?>
{
    public int Compare(string? x, string? y)
    {
        if (x is null || y is null)
            return 0;
        ReadOnlySpan<char> left = x, right = y;
        while (!left.IsEmpty && !right.IsEmpty)
        {
            var a = Chunk(left);
            var b = Chunk(right);
            // Other pieces compare by character code, so capitals come before small letters. For
            // "item2" and "item10" the first pieces tie, then "2" meets "10".
            var order = char.IsAsciiDigit(a[0]) && char.IsAsciiDigit(b[0]) ? CompareNumbers(a, b) : a.SequenceCompareTo(b);
            if (order != 0)
                return order;
            left = left[a.Length..];
            right = right[b.Length..];
        }

        return x.Length - y.Length;
    }

    /// <summary>
    /// Needs a text that isn't empty, and returns at least one character, so the loop in Compare
    /// always advances.
    /// </summary>
    private static ReadOnlySpan<char> Chunk(ReadOnlySpan<char> text)
    {
        var end = char.IsAsciiDigit(text[0]) ? text.IndexOfAnyExceptInRange('0', '9') : text.IndexOfAnyInRange('0', '9');
        return end < 0 ? text : text[..end];
    }

    private static int CompareNumbers(ReadOnlySpan<char> a, ReadOnlySpan<char> b)
    {
        // Without leading zeros the longer number is the larger, and equal lengths compare digit
        // by digit. Nothing is parsed, so nothing can overflow. "007" equals "7", and "000"
        // becomes empty and equals "0".
        a = a.TrimStart('0');
        b = b.TrimStart('0');
        return a.Length != b.Length ? a.Length - b.Length : a.SequenceCompareTo(b);
    }
}
