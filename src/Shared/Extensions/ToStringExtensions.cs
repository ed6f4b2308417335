using System.Globalization;
using System.Text;

namespace Murvel.Shared.Extensions;

/// <summary>
/// Numbers as the game shows, saves and sends them: ASCII digits, "." and "-", no grouping, no trailing zeros. Texts of
/// small whole numbers are built once and shared, because counters and timers ask for them every frame.
/// </summary>
public static class ToStringExtensions
{
    private const int _offset = -5000;
    private const int _top = 5000;

    private static readonly int[] _precisionDecimals = [1, 10, 100, 1000, 10000, 100000];
    private static readonly double[] _precisionRounds = [0.5, 0.05, 0.005, 0.0005, 0.00005, 0.000005];
    private static readonly string[] _precisionZeroes = ["", "0", "00", "000", "0000", "00000"];

    private static readonly (int Value, string Symbol)[] _romans =
    [
        (1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"), (50, "L"), (40, "XL"), (10, "X"),
        (9, "IX"), (5, "V"), (4, "IV"), (1, "I"),
    ];

    private static string[]? _cache;

    /// <summary>Builds the shared texts. Called once at start, before other threads ask for numbers.</summary>
    public static void Init()
    {
        if (_cache != null)
            return;

        var cache = new string[_top - _offset + 1];
        for (var i = 0; i < cache.Length; i++)
            cache[i] = Format(i + _offset);
        _cache = cache;
    }

    public static bool TryGetStringLookup(this int value, out string? text)
    {
        text = _cache != null && value is >= _offset and <= _top ? _cache[value - _offset] : null;
        return text != null;
    }

    public static string ToStringLookup(this int value) => value.TryGetStringLookup(out var text) ? text! : Format(value);

    public static string ToStringLookup(this long value) =>
        value is >= _offset and <= _top ? ((int)value).ToStringLookup() : Format(value);

    public static StringBuilder AppendLookup(this StringBuilder builder, int value) => builder.AppendLookup((long)value);

    public static StringBuilder AppendLookup(this StringBuilder builder, long value) =>
        value is >= _offset and <= _top && ((int)value).TryGetStringLookup(out var text)
            ? builder.Append(text)
            : builder.Append(CultureInfo.InvariantCulture, $"{value}");

    /// <summary>The whole part, without rounding.</summary>
    public static string ToIntStringLookup(this double value) => ((int)value).ToStringLookup();

    public static string ToIntStringLookup(this float value) => ((int)value).ToStringLookup();

    public static StringBuilder AppendIntLookup(this StringBuilder builder, double value) =>
        builder.AppendLookup((int)value);

    public static StringBuilder AppendIntLookup(this StringBuilder builder, float value) =>
        builder.AppendLookup((int)value);

    public static string ToIntString(this bool value) => value ? "1" : "0";

    public static StringBuilder AppendIntLookup(this StringBuilder builder, bool value) =>
        builder.Append(value.ToIntString());

    /// <summary>At most <paramref name="precision"/> (0 to 5) decimals, halves rounded away from zero.</summary>
    public static string ToStringLookup(this double value, int precision)
    {
        DoubleStringParts(value, precision, out var negative, out var whole, out var fraction, out var zeroes);
        if (fraction == 0)
            return whole.ToStringLookup();

        var sign = negative ? "-" : "";
        return $"{sign}{whole.ToStringLookup()}.{_precisionZeroes[zeroes]}{fraction.ToStringLookup()}";
    }

    public static StringBuilder AppendLookup(this StringBuilder builder, double value, int precision)
    {
        DoubleStringParts(value, precision, out var negative, out var whole, out var fraction, out var zeroes);
        if (fraction == 0)
            return builder.AppendLookup(whole);

        if (negative)
            builder.Append('-');
        return builder.AppendLookup(whole).Append('.').Append(_precisionZeroes[zeroes]).AppendLookup(fraction);
    }

    /// <summary>Like the text of a double, but without decimals the fraction is cut off, not rounded.</summary>
    public static string ToStringLookup(this float value, int precision) =>
        precision == 0 ? value.ToIntStringLookup() : ((double)value).ToStringLookup(precision);

    public static StringBuilder AppendLookup(this StringBuilder builder, float value, int precision) =>
        builder.AppendLookup((double)value, precision);

    /// <summary>Takes a number apart for its text; a minus that the whole part cannot carry is told apart.</summary>
    public static void DoubleStringParts(
        double value, int precision, out bool negative, out long whole, out int fraction, out int leadingZeroes)
    {
        var decimals = _precisionDecimals[precision];
        if (value > 0)
            value += _precisionRounds[precision];
        else if (value < 0)
            value -= _precisionRounds[precision];

        whole = (long)value;
        var rest = value - whole;
        // Beyond 64 bits the rest is no fraction.
        fraction = Math.Abs(rest) < 1 ? (int)(rest * decimals) : 0;
        negative = whole == 0 && fraction < 0;
        fraction = Math.Abs(fraction);
        leadingZeroes = precision - Digits(fraction);
        while (fraction != 0 && fraction % 10 == 0)
            fraction /= 10;
    }

    /// <summary>How many digits a number has; negative ones count as one.</summary>
    public static int Digits(this int value)
    {
        var digits = 1;
        for (; value >= 10; value /= 10)
            digits++;
        return digits;
    }

    /// <summary>No extension method: StringBuilder's own Append, which takes any object, would win.</summary>
    public static StringBuilder Append(StringBuilder builder, List<string> texts)
    {
        foreach (var text in texts)
            builder.Append(text);
        return builder;
    }

    public static StringBuilder AppendLine(this StringBuilder builder, List<string> texts) =>
        Append(builder, texts).AppendLine();

    public static string ToRomanNumber(this int value)
    {
        var text = new StringBuilder();
        foreach (var (size, symbol) in _romans)
        {
            for (; value >= size; value -= size)
                text.Append(symbol);
        }

        return text.ToString();
    }

    private static string Format(long value) => value.ToString(CultureInfo.InvariantCulture);
}
