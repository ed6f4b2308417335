using System.Numerics;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Writes a bit array as run lengths in printable characters. Each character stands for a run of up to 45 equal bits; a
/// marker character makes the next one count in steps of 46.
/// </summary>
public sealed class JsonStringBitEncoder
{
    private const int Step = 46;
    private const int LongestRun = Step * 92;

    /// <summary>Printable ASCII without the two characters that JSON would escape; the first half writes zeros.</summary>
    private static readonly char[] CharTable =
        [.. Enumerable.Range(' ', 94).Select(code => (char)code).Where(c => c is not ('"' or '\\'))];

    /// <summary>By character code: its place in the table counted from 1, or 0 for a stranger.</summary>
    private static readonly int[] CountTable =
        [.. Enumerable.Range(0, CharTable[^1] + 1).Select(code => Array.IndexOf(CharTable, (char)code) + 1)];

    /// <summary>The index behind each run of the array that is being written.</summary>
    private readonly List<int> _pins = [];

    /// <summary>Finds the runs and gives the length of the text.</summary>
    public int CalculateEncoding(uint[] bits)
    {
        _pins.Clear();
        var total = bits.Length * 32;
        var length = 0;
        for (var start = 0; start < total;)
        {
            var end = EndOfRun(bits, start, Math.Min(total, start + LongestRun));
            _pins.Add(end);
            var run = end - start;
            length += run < Step ? 1 : run % Step == 0 ? 2 : 3;
            start = end;
        }

        return length;
    }

    /// <summary>Writes the text of the array that <see cref="CalculateEncoding"/> has just seen.</summary>
    public void Encode(uint[] bits, char[] destination, int offset)
    {
        var start = 0;
        foreach (var end in _pins)
        {
            var firstOfValue = IsSet(bits, start) ? Step : 0;
            var (steps, rest) = Math.DivRem(end - start, Step);
            if (steps > 0)
            {
                destination[offset++] = CharTable[Step - 1 + firstOfValue];
                destination[offset++] = CharTable[steps - 1];
            }

            if (rest > 0)
                destination[offset++] = CharTable[rest - 1 + firstOfValue];
            start = end;
        }
    }

    /// <summary>The number of bits that the text describes.</summary>
    /// <exception cref="FormatException">The text holds a strange character, ends within a run or describes too much.</exception>
    public int CalculateDecoding(ReadOnlySpan<char> text)
    {
        long count = 0;
        for (var i = 0; i < text.Length; i++)
            count += ReadRun(text, ref i, out _);
        return count <= int.MaxValue ? (int)count : throw new FormatException("The bit text is too long.");
    }

    /// <summary>Sets the bits from bit 0 on; the words must hold as many as the text describes.</summary>
    public void Decode(ReadOnlySpan<char> text, uint[] destination)
    {
        var index = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var end = index + ReadRun(text, ref i, out var value);
            while (index < end)
            {
                var bit = index % 32;
                var count = Math.Min(end - index, 32 - bit);
                var mask = uint.MaxValue >> 32 - count << bit;
                ref var word = ref destination[index / 32];
                word = value ? word | mask : word & ~mask;
                index += count;
            }
        }
    }

    private static int ReadRun(ReadOnlySpan<char> text, ref int index, out bool value)
    {
        var place = PlaceOf(text[index]);
        value = place > Step;
        var count = value ? place - Step : place;
        if (count < Step)
            return count;
        return ++index < text.Length ? PlaceOf(text[index]) * Step : throw new FormatException("The bit text ends within a run.");
    }

    private static int PlaceOf(char c)
    {
        var place = c < CountTable.Length ? CountTable[c] : 0;
        return place > 0 ? place : throw new FormatException($"The character '{c}' is no part of a bit text.");
    }

    private static bool IsSet(uint[] bits, int index) => (bits[index / 32] >> index % 32 & 1) != 0;

    private static int EndOfRun(uint[] bits, int start, int limit)
    {
        var same = IsSet(bits, start) ? uint.MaxValue : 0;
        var index = start;
        while (index < limit)
        {
            var bit = index % 32;
            var run = Math.Min(BitOperations.TrailingZeroCount((bits[index / 32] ^ same) >> bit), 32 - bit);
            index += run;
            if (run < 32 - bit)
                break;
        }

        return Math.Min(index, limit);
    }
}
