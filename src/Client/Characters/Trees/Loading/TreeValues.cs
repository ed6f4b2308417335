/*
 * Turns the raw values of tree data into typed .NET values. Convert reads enums by name, passes
 * primitives and strings through the invariant culture, and leaves vectors, quaternions and
 * colours to ParseComponents, whose parse errors it catches.
 */
using System.Globalization;
using System.Numerics;
using Murvel.Platform.Rendering;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Characters;

/// <summary>The plain values of tree data.</summary>
internal static class TreeValues
{
    public static bool IsPlain(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(Vector2) || type == typeof(Vector3)
        || type == typeof(Vector4) || type == typeof(Quaternion) || type == typeof(Color);

    /// <summary>Null if the value doesn't fit the type. A member that an enumeration lacks is its zero.</summary>
    public static object? Convert(object? value, Type type)
    {
        try
        {
            // TryParse takes numeric text too, so "7" passes even where no member has that value.
            if (type.IsEnum)
                return Enum.TryParse(type, RawValue.ToText(value), out var member) ? member : Enum.ToObject(type, 0);
            return type.IsPrimitive || type == typeof(string)
                ? System.Convert.ChangeType(value, type, CultureInfo.InvariantCulture)
                : ParseComponents(value as string ?? "", type);
        }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException)
        {
            // Null also comes from a null value for a primitive, on which ChangeType throws
            // InvalidCastException.
            return null;
        }
    }

    /// <summary>"(1, 2, 3)" or "RGBA(1, 0, 0, 1)".</summary>
    private static object? ParseComponents(string text, Type type)
    {
        // In "RGBA(1, 0, 0, 1)" the bracket is at 4, so the slice starts at 5. Without a bracket
        // IndexOf gives -1 and the slice starts at 0, so "1, 2" parses as well.
        var parts = text[(text.IndexOf('(') + 1)..].TrimEnd(')').Split(',');
        return Array.ConvertAll(parts, static part => float.Parse(part, CultureInfo.InvariantCulture)) switch
        {
            [var x, var y] when type == typeof(Vector2) => new Vector2(x, y),
            [var x, var y, var z] when type == typeof(Vector3) => new Vector3(x, y, z),
            [var x, var y, var z, var w] when type == typeof(Vector4) => new Vector4(x, y, z, w),
            [var x, var y, var z, var w] when type == typeof(Quaternion) => new Quaternion(x, y, z, w),
            [var r, var g, var b, var a] when type == typeof(Color) => new Color(r, g, b, a),
            _ => null,
        };
    }
}
