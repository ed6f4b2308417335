using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Typed access to the parsed trees of design data, old saves and server replies. A missing key gives the default; a
/// value of the wrong kind fails. A key that holds null is present.
/// </summary>
public static partial class RawNodeExtension
{
    public static int GetInt(this RawNode node, string key, int defaultValue = 0) =>
        node.TryGetAs<int>(key, out var value) ? RawValue.ToInt(value) : defaultValue;

    public static int ConvertObjectToInt(this RawNode node, string key, int defaultValue = 0) =>
        node.GetInt(key, defaultValue);

    public static uint GetUInt(this RawNode node, string key, uint defaultValue = 0) =>
        node.TryGetValue(key, out var value) ? RawValue.ToUInt(value) : defaultValue;

    public static long GetLong(this RawNode node, string key, long defaultValue = 0) =>
        node.TryGetAs<long>(key, out var value) ? RawValue.ToLong(value) : defaultValue;

    public static long ConvertObjectToLong(this RawNode node, string key, long defaultValue = 0) =>
        node.GetLong(key, defaultValue);

    public static ulong GetULong(this RawNode node, string key, ulong defaultValue = 0) =>
        node.TryGetValue(key, out var value) ? RawValue.ToULong(value) : defaultValue;

    public static bool GetBool(this RawNode node, string key, bool defaultValue = false) =>
        node.TryGetAs<bool>(key, out var value) ? RawValue.ToBool(value) : defaultValue;

    public static float GetFloat(this RawNode node, string key, float defaultValue = 0)
    {
        if (!node.TryGetValue(key, out var value))
            return defaultValue;
        ExpectedNumber(value, key);
        return RawValue.ToFloat(value);
    }

    public static double GetDouble(this RawNode node, string key, double defaultValue = 0)
    {
        if (!node.TryGetValue(key, out var value))
            return defaultValue;
        ExpectedNumber(value, key);
        return RawValue.ToDouble(value);
    }

    /// <summary>Unlike <see cref="GetFloat"/>, takes a number written as text.</summary>
    public static float ConvertObjectToFloat(this RawNode node, string key, float defaultValue = 0) =>
        node.TryGetValue(key, out var value) ? RawValue.ToFloat(value) : defaultValue;

    /// <summary>Unlike <see cref="GetDouble"/>, takes a number written as text.</summary>
    public static double ConvertObjectToDouble(this RawNode node, string key, double defaultValue = 0) =>
        node.TryGetValue(key, out var value) ? RawValue.ToDouble(value) : defaultValue;

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetString(this RawNode node, string key, string? defaultValue = "")
    {
        if (!node.TryGetAs<string>(key, out var value))
            return defaultValue;
        return value is null ? throw new InvalidCastException($"Expected a text at \"{key}\", found null") : RawValue.ToText(value);
    }

    /// <summary>A name of the enumeration in any letter case, or its number; anything else gives the value 0.</summary>
    public static T GetEnum<T>(this RawNode node, string key)
        where T : struct, Enum =>
        node.TryGetAs<T>(key, out _) && Enum.TryParse(node.GetString(key), ignoreCase: true, out T value) ? value : default;

    public static T GetEnumStrict<T>(this RawNode node, string key)
        where T : struct, Enum =>
        Enum.Parse<T>(node.GetString(key), ignoreCase: true);

    /// <summary>The start (UTC) of a day written as "31-12-2024".</summary>
    public static DateTime GetDDMMYYYY(this RawNode node, string key)
    {
        if (!node.ContainsKey(key))
            throw FormatError(node, key);
        var text = node.GetString(key);
        var parts = text.Split('-');
        if (parts.Length != 3)
            throw new FormatException($"\"{text}\" is not a day-month-year date, at \"{key}\"");

        var day = int.Parse(parts[0], CultureInfo.InvariantCulture);
        var month = int.Parse(parts[1], CultureInfo.InvariantCulture);
        var year = int.Parse(parts[2], CultureInfo.InvariantCulture);
        return new DateTime(year, month, day, 0, 0, 0, DateTimeKind.Utc);
    }

    /// <summary>Fails for a number that was written as text.</summary>
    public static bool ExpectedNumber(object? value, object context) => value is string
        ? throw new FormatException($"\"{value}\" is not a number, at \"{context}\". Check \" symbol in number")
        : true;

    /// <summary>The lenient variant for tools: every value passes.</summary>
    public static bool ExpectedNumberEditor(object? value, object context) => true;

    private static bool TryGetAs<T>(this RawNode node, string key, out object? value)
    {
        node.Watcher?.OnReadAs(node, key, typeof(T));
        return node.TryGetValue(key, out value);
    }
}
