/*
 * Translates single values between the types of view properties and what a RawNode holds. Read
 * chooses by the declared type, Write by the value itself, and the two must agree on each form: an
 * enum is its number, a vector a text with commas, a colour a list of four. Types that Read
 * doesn't know are taken for records, which are built from a node by their constructor.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using Murvel.Model.Places;
using Murvel.Platform.Rendering;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>
/// Values as the generator's descriptions hold them. Numbers keep all their digits: a layout is made again from its description at
/// every load, and the least difference can move all that comes after it.
/// </summary>
internal static class DescrValues
{
    public static object? Read(RawNode node, string key, Type type)
    {
        if (type == typeof(string))
            return node.GetString(key);
        if (type == typeof(int))
            return node.GetInt(key);
        if (type == typeof(float))
            return node.GetFloat(key);
        if (type == typeof(bool))
            return node.GetBool(key);
        if (type.IsEnum)
            return Enum.ToObject(type, node.GetInt(key));
        if (type == typeof(Vector2))
            return node.GetVector2(key);
        if (type == typeof(Vector3))
            return node.GetVector3(key);
        if (type == typeof(Color))
            return node.GetColor(key, 1, 1, 1, 1) is var color ? new Color(color.X, color.Y, color.Z, color.W) : null;
        if (type == typeof(List<string>))
            return node.GetStringList(key);
        if (type == typeof(List<int>))
            return node.GetIntList(key);
        if (type == typeof(List<float>))
            return node.GetFloatList(key);
        // The lists of plain values must be handled before this, as any other list is read as one
        // of records, whose type is the list's first type argument.
        if (!type.IsAssignableTo(typeof(IList)))
            return ReadRecord(type, node.GetNode(key));

        var records = (IList)Activator.CreateInstance(type)!;
        foreach (var record in node.GetNodeList(key))
            records.Add(ReadRecord(type.GenericTypeArguments[0], record));
        return records;
    }

    /// <summary>
    /// The order matters: enums and vectors are value types too, and a string can be enumerated, so
    /// the general cases come after them. A float by itself stays a number, but within a vector it
    /// goes through the overload below: (1.5, 0, -2) becomes "1.5,,-2".
    /// </summary>
    public static object? Write(object? value) => value switch
    {
        Enum number => Convert.ToInt32(number, CultureInfo.InvariantCulture),
        Vector2 vector => $"{Write(vector.X)},{Write(vector.Y)}",
        Vector3 vector => $"{Write(vector.X)},{Write(vector.Y)},{Write(vector.Z)}",
        Color color => new RawList([color.R, color.G, color.B, color.A]),
        VoronoiRegionRestrictions levels => WriteRecord(levels),
        RequirementResult requirement => requirement.Save(),
        ConstPropertyResult property => property.Save(),
        CaveCreatePathArgs path => path.Save(),
        CaveLandMarksGroup group => group.Save(),
        string or ValueType or null => value,
        IEnumerable list => new RawList(list.Cast<object?>().Select(Write)),
        _ => throw new NotSupportedException($"A {value.GetType().Name} has no place in a description."),
    };

    /// <summary>As a part of a vector's text: nothing for 0, and never with an exponent.</summary>
    private static string Write(float value)
    {
        if (value == 0)
            return "";
        var shortest = value.ToString("R", CultureInfo.InvariantCulture);
        // The detour through decimal writes out the exponent: 1E-05 becomes 0.00001. Decimal ends
        // at about 7.9E+28, and Parse throws for anything larger.
        return shortest.Contains('E') ? decimal.Parse(shortest, NumberStyles.Float, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture) : shortest;
    }

    /// <summary>
    /// The type needs a public constructor that takes a RawNode. DoNotWrapExceptions lets its own
    /// exceptions through, where reflection would otherwise wrap them in a
    /// TargetInvocationException.
    /// </summary>
    public static object ReadRecord(Type type, RawNode node) =>
        Activator.CreateInstance(type, BindingFlags.Instance | BindingFlags.Public | BindingFlags.DoNotWrapExceptions, binder: null, [node], culture: null)!;

    private static object? WriteRecord(VoronoiRegionRestrictions levels)
    {
        // Save writes only under a key of a node, so a passing node takes the value and gives it
        // back without the key.
        var holder = new RawNode();
        levels.Save(holder, "levels");
        return holder["levels"];
    }
}
