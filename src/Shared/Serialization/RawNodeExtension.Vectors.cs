/*
 * Reads vectors, quaternions and colours from a tree node by key. The getters for one vector take
 * packed text first, then a list of floats whose length decides the result; a length that doesn't
 * fit gives the caller's defaults. The list getters convert an array element by element and index
 * its numbers directly, so an element that is too short raises an error instead of falling back.
 * GetColor takes its parts as they stand, while the 255 and hex variants divide by 255.
 */
using System.Globalization;
using System.Numerics;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Vectors, written as packed text ("1.5,,-2") or as arrays of numbers, and colours, given as (red, green, blue, alpha)
/// between 0 and 1.
/// </summary>
public static partial class RawNodeExtension
{
    public static Vector2 GetVector2(this RawNode node, string key, float defaultX = 0, float defaultY = 0)
    {
        // Text is settled here, so the defaults play no part once the value is a string.
        if (node.TryGetValue(key, out var value) && value is string text)
            return PackedVector.ToVector2(text);
        // The pattern wants exactly two numbers: [1, 2, 3] gives the defaults, not (1, 2).
        return node.GetFloatList(key) is [float x, float y] ? new Vector2(x, y) : new Vector2(defaultX, defaultY);
    }

    /// <summary>An array of two numbers is a place on the ground: x and z.</summary>
    public static Vector3 GetVector3(this RawNode node, string key, float defaultX = 0, float defaultY = 0, float defaultZ = 0)
    {
        if (node.TryGetValue(key, out var value) && value is string text)
            return PackedVector.ToVector3(text);
        // The length picks the case: [3, 7] becomes (3, 0, 7), with y set to 0 and not to
        // defaultY; one number, or four, gives the defaults.
        return node.GetFloatList(key) switch
        {
            [float x, float y, float z] => new Vector3(x, y, z),
            [float x, float z] => new Vector3(x, 0, z),
            _ => new Vector3(defaultX, defaultY, defaultZ),
        };
    }

    public static List<Vector2> GetVector2List(this RawNode node, string key) =>
        node.GetObjectList(key).ConvertAll(element => ToVector2(element, key));

    /// <summary>
    /// Two numbers are no ground position here, unlike in GetVector3: the third index is out of
    /// range and raises an error. Numbers after the third are ignored.
    /// </summary>
    public static List<Vector3> GetVector3List(this RawNode node, string key) => node.GetObjectList(key).ConvertAll(element =>
    {
        if (element is string text)
            return PackedVector.ToVector3(text);
        List<float> numbers = ToFloats(element, key);
        return new Vector3(numbers[0], numbers[1], numbers[2]);
    });

    public static List<Vector4> GetVector4List(this RawNode node, string key) => node.GetObjectList(key).ConvertAll(element =>
    {
        List<float> numbers = ToFloats(element, key);
        return new Vector4(numbers[0], numbers[1], numbers[2], numbers[3]);
    });

    /// <summary>
    /// Each element is a line, itself an array of points, and ToLine reads each point as packed
    /// text.
    /// </summary>
    public static List<List<Vector2>> GetVector2LinesList(this RawNode node, string key) =>
        node.GetObjectList(key).ConvertAll(line => ToLine(line, key));

    /// <summary>
    /// One level deeper than GetVector2LinesList: groups, then lines, then points.
    /// </summary>
    public static List<List<List<Vector2>>> GetVector2PolyLineList(this RawNode node, string key) =>
        node.GetObjectList(key).ConvertAll(lines => AsArray(lines, key).ConvertAll(line => ToLine(line, key)));

    /// <summary>
    /// Three numbers give an opaque colour with alpha 1. With four or more the first four count and
    /// the rest are ignored; fewer than three give the fallback.
    /// </summary>
    public static Vector4 GetColor(
        this RawNode node, string key, float fallbackR = 0, float fallbackG = 0, float fallbackB = 0, float fallbackA = 0) =>
        node.GetFloatList(key) switch
        {
            [float r, float g, float b] => new Vector4(r, g, b, 1),
            [float r, float g, float b, float a, ..] => new Vector4(r, g, b, a),
            _ => new Vector4(fallbackR, fallbackG, fallbackB, fallbackA),
        };

    /// <summary>A colour whose parts are written from 0 to 255.</summary>
    public static Vector4 GetColorIn255Format(
        this RawNode node, string key, float fallbackR = 0, float fallbackG = 0, float fallbackB = 0, float fallbackA = 0) =>
        node.GetFloatList(key) switch
        {
            [float r, float g, float b] => new Vector4(r / 255, g / 255, b / 255, 1),
            [float r, float g, float b, float a, ..] => new Vector4(r, g, b, a) / 255,
            _ => new Vector4(fallbackR, fallbackG, fallbackB, fallbackA),
        };

    /// <summary>A colour written as "F80", "F80C", "FF8800", "FF8800CC" or by its name.</summary>
    public static Vector4 GetColorInHexFormat(
        this RawNode node, string key, float fallbackR = 0, float fallbackG = 0, float fallbackB = 0, float fallbackA = 0) =>
        ParseColor(node.GetString(key)) ?? new Vector4(fallbackR, fallbackG, fallbackB, fallbackA);

    /// <summary>
    /// Exactly four numbers count; unlike a colour, a longer list gives the defaults. Without
    /// arguments these are (0, 0, 0, 0), not the identity rotation (0, 0, 0, 1).
    /// </summary>
    public static Quaternion GetQuaternion(
        this RawNode node, string key, float defaultX = 0, float defaultY = 0, float defaultZ = 0, float defaultW = 0) =>
        node.GetFloatList(key) is [float x, float y, float z, float w]
            ? new Quaternion(x, y, z, w)
            : new Quaternion(defaultX, defaultY, defaultZ, defaultW);

    private static Vector2 ToVector2(object? element, string key)
    {
        if (element is string text)
            return PackedVector.ToVector2(text);
        List<float> numbers = ToFloats(element, key);
        return new Vector2(numbers[0], numbers[1]);
    }

    private static List<Vector2> ToLine(object? line, string key) =>
        AsArray(line, key).ConvertAll(point => PackedVector.ToVector2(RawValue.ToText(point)));

    /// <summary>
    /// Gives null when the text is neither hex digits nor a colour name, which lets the caller put
    /// in its fallback.
    /// </summary>
    private static Vector4? ParseColor(string text)
    {
        // The short forms double each digit: "F80" becomes "FF8800". A short name is doubled too,
        // but "RReedd" fails to parse as hex, and the name lookup below uses the untouched text.
        var full = text.Length is 3 or 4 ? string.Concat(text.Select(digit => new string(digit, 2))) : text;
        // Padding with F makes a missing alpha opaque: "FF8800" is read as FF8800FF and gives
        // about (1, 0.53, 0, 1).
        if (full.Length is 6 or 8
            && uint.TryParse(full.PadRight(8, 'F'), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var rgba))
            return new Vector4(rgba >> 24, rgba >> 16 & 255, rgba >> 8 & 255, rgba & 255) / 255;

        // FromName returns a colour even for an unknown name, so IsKnownColor must be tested.
        // System colours such as "Control" are refused because their values depend on the machine.
        var named = System.Drawing.Color.FromName(text);
        return named.IsKnownColor && !named.IsSystemColor ? new Vector4(named.R, named.G, named.B, named.A) / 255 : null;
    }
}
