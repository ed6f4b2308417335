/*
 * Builds test records by reflection, filling the saved fields of a type with random values. Fill
 * creates a record and asks MakeValue for each field, which goes back to Fill for nested records,
 * directly or by way of MakeCollection. Values are chosen to survive the trip through text
 * unchanged, so any difference found afterwards points to the writer or reader. The seed fixes the
 * sequence of choices, which makes a failure repeatable.
 */
using System.Collections;
using System.Reflection;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

/// <summary>Makes records in which every saved field holds something that the save can express exactly.</summary>
internal sealed class RecordFiller(int seed)
{
    /// <summary>
    /// Types can contain themselves, so filling stops here; a record at this depth keeps what its
    /// constructor set.
    /// </summary>
    private const int DeepestRecord = 5;
    /// <summary>
    /// Characters are drawn one by one, so besides the lone surrogate at the end, the emoji's two
    /// halves can also come out apart.
    /// </summary>
    private const string PlayersText = "aZ~ \"\\/\t\r\n\0é€ж😀\ud83d";

    private readonly Random _random = new(seed);

    public object Fill(Type type, int depth = 0)
    {
        object record = Activator.CreateInstance(type)!;
        if (depth < DeepestRecord)
        {
            foreach (var field in RecordComparer.SavedFields(type))
                field.SetValue(record, MakeValue(field.FieldType, depth + 1));
        }

        return record;
    }

    private object MakeValue(Type type, int depth)
    {
        // Both ranges leave out 0, since the save skips defaults. The upper bound of Next is
        // exclusive, so the values are 1 to 99 or at most -2.
        if (type == typeof(int))
            return _random.Next(2) == 0 ? _random.Next(1, 100) : _random.Next(int.MinValue, -1);
        if (type == typeof(long))
            return _random.Next(2) == 0 ? _random.NextInt64(1, int.MaxValue) : _random.NextInt64(long.MinValue, -1);
        // Quarters need two decimals at most, within the five that the writer keeps.
        if (type == typeof(float))
            return _random.Next(1, 4000) / 4f;
        // One 32nd is 0.03125, exactly five decimals, and the smallest result, -67108864, lies
        // well inside the writer's bound.
        if (type == typeof(double))
            return _random.Next(int.MinValue, -1) / 32d;
        if (type == typeof(bool))
            return true;
        if (type == typeof(string))
            return $"id_{_random.Next(1000)}";
        if (type == typeof(UnicodeStringData))
            return new UnicodeStringData { Value = new string(_random.GetItems<char>(PlayersText, 12)) };
        if (type == typeof(Vector3Data))
            return new Vector3Data(_random.Next(-9, 9) / 4f, _random.Next(-9, 9) / 4f, _random.Next(-9, 9) / 4f);
        if (type == typeof(BitArrayData))
            return new BitArrayData { Bits = [0, uint.MaxValue, (uint)_random.Next()] };
        return type.IsGenericType ? MakeCollection(type, depth) : Fill(PickKind(type), depth);
    }

    private object MakeCollection(Type type, int depth)
    {
        object collection = Activator.CreateInstance(type)!;
        // The last type argument is the element of a list and the value of a dictionary.
        var element = type.GenericTypeArguments[^1];
        for (int i = 0; i < 2; i++)
        {
            if (collection is IDictionary map)
                map[$"key_{i}"] = MakeValue(element, depth);
            else
                ((IList)collection).Add(MakeValue(element, depth));
        }

        return collection;
    }

    /// <summary>The class itself or one of those that a tag tells apart.</summary>
    private Type PickKind(Type type)
    {
        Type[] kinds = [type, .. type.GetCustomAttributes<JsonIncludeAttribute>().Select(include => include.Type)];
        // A chosen subclass is asked again for its own tagged kinds, so deeper descendants can be
        // reached; the recursion ends when a type picks itself.
        var kind = kinds[_random.Next(kinds.Length)];
        return kind == type ? type : PickKind(kind);
    }
}
