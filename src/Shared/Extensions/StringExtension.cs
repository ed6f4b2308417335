using System.Globalization;
using Murvel.Shared.Diagnostics;

namespace Murvel.Shared.Extensions;

public static class StringExtension
{
    public static bool IsFormat(this string item) => item.Contains("{0}", StringComparison.Ordinal);

    /// <summary>Formats a text that may be broken, as a translation can be: then it is logged and shown as it is.</summary>
    public static string SafeFormat(this string format, params object?[] args) => format.SafeFormatIn(CultureInfo.InvariantCulture, args);

    /// <summary><see cref="SafeFormat"/> that writes numbers as a language does.</summary>
    public static string SafeFormatIn(this string format, IFormatProvider numbers, params object?[] args)
    {
        try
        {
            return string.Format(numbers, format, args);
        }
        catch (Exception e)
        {
            GameLog.Error($"string.Format error for \"{format}\" {string.Join(" ", args)}", e);
            return format;
        }
    }

    /// <summary><see cref="SafeFormat"/> for arguments that are in an array of another type.</summary>
    public static string SafeFormatMany<T>(this string format, T[] args) =>
        format.SafeFormat(Array.ConvertAll(args, arg => (object?)arg));

    public static string Truncate(this string value, int maxChars) =>
        value.Length > maxChars ? value[..maxChars] : value;
}
