using System.Numerics;
using Murvel.Shared.Data;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Reads the text in which a vector is saved: "1.5,,-2", empty parts being zero; "2," stands for three equal parts.
/// </summary>
public static class PackedVector
{
    public static Vector2 ToVector2(ReadOnlySpan<char> text)
    {
        var comma = text.IndexOf(',');
        return comma < 0 ? default : new Vector2(ReadNumber(text), ReadNumber(text[(comma + 1)..]));
    }

    public static Vector3 ToVector3(ReadOnlySpan<char> text)
    {
        Vector3Data data = ToVector3Data(text);
        return new Vector3(data.X, data.Y, data.Z);
    }

    public static Vector3Data ToVector3Data(ReadOnlySpan<char> text)
    {
        var first = text.IndexOf(',');
        if (first < 0)
            return default;

        var x = ReadNumber(text);
        ReadOnlySpan<char> rest = text[(first + 1)..];
        var second = rest.IndexOf(',');
        return second < 0 ? new Vector3Data(x, x, x) : new Vector3Data(x, ReadNumber(rest), ReadNumber(rest[(second + 1)..]));
    }

    /// <summary>Reads a plain decimal number ("-12.5") up to the first character that doesn't belong to it.</summary>
    public static float ReadNumber(ReadOnlySpan<char> text)
    {
        var negative = text.StartsWith('-');
        if (negative)
            text = text[1..];

        // Rounded to a float only once, or a saved position would come back next to where it was.
        var number = ReadDigits(text, out var length);
        if (length < text.Length && text[length] == '.')
        {
            var fraction = ReadDigits(text[(length + 1)..], out var decimals);
            number += fraction / Math.Pow(10, decimals);
        }

        return (float)(negative ? -number : number);
    }

    private static double ReadDigits(ReadOnlySpan<char> text, out int length)
    {
        double number = 0;
        for (length = 0; length < text.Length && char.IsAsciiDigit(text[length]); length++)
            number = number * 10 + (text[length] - '0');
        return number;
    }
}
