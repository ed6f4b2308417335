/*
 * Chooses by the wanted type how a text becomes a value, with the first fitting case in Read
 * deciding. A marked parser comes first and so can replace any built-in reading; classes and
 * interfaces that nothing else handles are taken as addresses of assets. Arrays and lists split
 * the text and send each piece through Read again. Text that doesn't fit ends in a
 * FormatException, which Recipe catches to add the recipe's and parameter's names.
 */
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Runtime.ExceptionServices;
using Murvel.Platform.Mathematics;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Assets;

/// <summary>Turns the text of an attribute or argument into a value of the type that is wanted there.</summary>
internal sealed class ValueReader(TypeCatalog types)
{
    private static readonly char[] Separators = [' ', ',', '\t', '\n', '\r'];

    /// <summary>Throws a <see cref="FormatException"/> whose message names the text.</summary>
    public object? Read(Type type, string text, AssetStore assets)
    {
        // Reads int? just as int, so parsers need to be marked for the plain type only.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (types.FindParser(type) is { } parser)
            return Parse(parser, text, assets);
        if (type == typeof(string))
            return text;
        // No type narrows the search here, so the address alone must tell which asset is meant.
        if (type == typeof(object))
            return assets.Require(text);
        if (type == typeof(bool))
            return bool.TryParse(text, out var truth) ? truth : throw Bad(text, "true or false");
        // The invariant culture keeps the point as decimal mark on every machine.
        if (type == typeof(float))
            return float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw Bad(text, "a number");
        if (type == typeof(int))
            return int.TryParse(text, CultureInfo.InvariantCulture, out var whole) ? whole : throw Bad(text, "a number");
        if (type.IsEnum)
            return ReadEnum(type, text);
        // ReadFloats returns exactly as many numbers as asked or throws, so the default is never
        // used; the pattern only names the parts. The same holds for the cases below.
        if (type == typeof(Vector2))
            return ReadFloats(text, 2) is [var x, var y] ? new Vector2(x, y) : default;
        if (type == typeof(Vector3))
            return ReadFloats(text, 3) is [var x, var y, var z] ? new Vector3(x, y, z) : default;
        if (type == typeof(Vector4))
            return ReadFloats(text, 4) is [var x, var y, var z, var w] ? new Vector4(x, y, z, w) : default;
        // Written as three angles, not as the four parts of a quaternion.
        if (type == typeof(Quaternion))
            return ReadFloats(text, 3) is [var x, var y, var z] ? Angles.FromEuler(x, y, z) : default;
        if (type.IsArray)
            return ReadArray(type.GetElementType()!, text, assets);
        // ReadArray returns a plain Array, which is passed as one argument to the constructor that
        // copies a sequence. Typed as object[], it would be spread out into many arguments.
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Activator.CreateInstance(type, ReadArray(type.GetGenericArguments()[0], text, assets));
        // Must stand before the next case, or a class that can parse itself would be taken for an
        // asset.
        if (type.GetInterfaces().Any(i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IParsable<>)))
            return ReadParsable(type, text);
        // Empty text is the way to name no asset.
        if (type.IsClass || type.IsInterface)
            return text.Length == 0 ? null : assets.Require(type, text);
        throw new FormatException($"a {type.Name} can't be written as text");
    }

    private static object? Parse(MethodInfo parser, string text, AssetStore assets)
    {
        try
        {
            // A parser with a single parameter does without the store.
            return parser.Invoke(null, parser.GetParameters().Length == 1 ? [text] : [text, assets]);
        }
        catch (TargetInvocationException error) when (error.InnerException is { } inner)
        {
            // Without unwrapping, a parser's FormatException would slip past those who catch that
            // type.
            ExceptionDispatchInfo.Throw(inner);
            throw;
        }
    }

    private static object ReadEnum(Type type, string text)
    {
        // Enum.TryParse would accept any number, even one that no member has, so 7 is refused
        // first. Case doesn't matter, and names joined by commas are combined.
        if (!int.TryParse(text, out _) && Enum.TryParse(type, text, ignoreCase: true, out var value))
            return value;
        throw new FormatException($"no {type.Name} is called '{text}'{Spelling.Suggest(text, Enum.GetNames(type))}");
    }

    private static object ReadParsable(Type type, string text)
    {
        // Finds only a public Parse; if the type implements the interface explicitly, this is null
        // and the text is refused.
        var parse = type.GetMethod("Parse", [typeof(string), typeof(IFormatProvider)]);
        try
        {
            return parse?.Invoke(null, [text, CultureInfo.InvariantCulture]) ?? throw Bad(text, type.Name);
        }
        catch (TargetInvocationException)
        {
            // Whatever Parse throws becomes a FormatException: 300 for a byte overflows and is
            // reported as "'300' is not a number".
            throw Bad(text, type.IsPrimitive ? "a number" : $"a {type.Name}");
        }
    }

    /// <summary>One number stands for all.</summary>
    private static float[] ReadFloats(string text, int count)
    {
        var parts = text.Split(Separators, StringSplitOptions.RemoveEmptyEntries);
        var values = new float[count];
        // Empty text has no parts and fails here, so parts[0] exists below. For three numbers, "2"
        // gives 2, 2, 2 and "1, 2" fails.
        if (parts.Length != count && parts.Length != 1)
            throw Bad(text, $"{count} numbers");
        for (var i = 0; i < count; i++)
        {
            if (!float.TryParse(parts[parts.Length == 1 ? 0 : i], CultureInfo.InvariantCulture, out values[i]))
                throw Bad(text, $"{count} numbers");
        }
        return values;
    }

    private Array ReadArray(Type item, string text, AssetStore assets)
    {
        // Empty text gives an empty array, and one bad piece fails the whole.
        var parts = Split(text);
        var array = Array.CreateInstance(item, parts.Count);
        for (var i = 0; i < parts.Count; i++)
            array.SetValue(Read(item, parts[i], assets), i);
        return array;
    }

    /// <summary>Separators inside brackets belong to an address.</summary>
    private static List<string> Split(string text)
    {
        var parts = new List<string>();
        var (depth, start) = (0, 0);
        // Runs one step past the end, so that the last part is closed like the others. "a(1, 2) b"
        // gives "a(1, 2)" and "b": the comma and space at depth 1 are skipped over.
        for (var i = 0; i <= text.Length; i++)
        {
            if (i < text.Length && (depth > 0 || !Separators.Contains(text[i])))
            {
                depth += text[i] switch { '(' => 1, ')' => -1, _ => 0 };
                continue;
            }
            // Separators in a row leave nothing between them, and no empty part is added.
            if (i > start)
                parts.Add(text[start..i]);
            start = i + 1;
        }
        return parts;
    }

    private static FormatException Bad(string text, string wanted) => new($"'{text}' is not {wanted}");
}
