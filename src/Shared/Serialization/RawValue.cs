using System.Globalization;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Conversions of a value of a parsed tree. Fractions round to the nearest integer, halves to the even one; texts parse
/// without regard to the user's culture; null is zero, false or empty. What can't be converted raises the platform's
/// cast, format or overflow error.
/// </summary>
public static class RawValue
{
    private static readonly CultureInfo Culture = CultureInfo.InvariantCulture;

    public static int ToInt(object? value) => value is int number ? number : Convert.ToInt32(value, Culture);

    public static uint ToUInt(object? value) => Convert.ToUInt32(value, Culture);

    public static long ToLong(object? value) => Convert.ToInt64(value, Culture);

    public static ulong ToULong(object? value) => Convert.ToUInt64(value, Culture);

    public static byte ToByte(object? value) => Convert.ToByte(value, Culture);

    public static bool ToBool(object? value) => value is bool flag ? flag : Convert.ToBoolean(value, Culture);

    public static float ToFloat(object? value) => Convert.ToSingle(value, Culture);

    public static double ToDouble(object? value) => Convert.ToDouble(value, Culture);

    /// <summary>The text of a value; an object or array gives its JSON.</summary>
    public static string ToText(object? value) => value switch
    {
        string text => text,
        RawNode or RawList => JSONUtil.ToJsonText(value, minify: true),
        _ => Convert.ToString(value, Culture) ?? "",
    };
}
