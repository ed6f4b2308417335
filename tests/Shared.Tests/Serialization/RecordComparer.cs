/*
 * Compares two records by reflection and describes the first place where they differ. AssertEqual
 * fails the test with the text from FirstDifference, which calls itself through fields, maps and
 * lists. The path grows from the inside out: the deepest level gives the two values, and each
 * caller puts its own field name, key or index in front. RecordFiller uses SavedFields too, so
 * what is filled and what is compared stay the same set.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

/// <summary>Compares saved records field by field, through everything below them.</summary>
public static class RecordComparer
{
    /// <summary>
    /// Reflection results are kept per type, in a concurrent dictionary because xUnit may run test
    /// classes in parallel.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Fields = new();

    public static void AssertEqual(object? expected, object? actual)
    {
        if (FirstDifference(expected, actual) is { } difference)
            Assert.Fail(difference);
    }

    /// <summary>Where two records first differ and how (".Inventories[2].Id: axe, not bow"), or null.</summary>
    public static string? FirstDifference(object? expected, object? actual)
    {
        // If one side is null or the types differ, the reference comparison holds only when both
        // are null. Past this point both have the same type, which makes the casts below valid.
        if (expected is null || actual is null || expected.GetType() != actual.GetType())
            return expected == actual ? null : $": {expected ?? "null"}, not {actual ?? "null"}";
        // Strings and value types end the recursion through their own Equals; anything that is
        // neither map, list nor one of these is compared by its saved fields.
        return expected switch
        {
            IDictionary map => CompareMaps(map, (IDictionary)actual),
            IList list => CompareLists(list, (IList)actual),
            string or ValueType => expected.Equals(actual) ? null : $": {expected}, not {actual}",
            _ => CompareFields(expected, actual),
        };
    }

    /// <summary>
    /// Only public fields with a JSON name count, except in the two listed types, where each public
    /// field does. A field without the attribute can differ unnoticed.
    /// </summary>
    public static FieldInfo[] SavedFields(Type type) => Fields.GetOrAdd(type, static type =>
    [
        .. type.GetFields().Where(field =>
            field.IsDefined(typeof(JsonNameAttribute)) || type == typeof(UnicodeStringData) || type == typeof(BitArrayData)),
    ]);

    private static string? CompareFields(object expected, object actual)
    {
        foreach (var field in SavedFields(expected.GetType()))
        {
            if (FirstDifference(field.GetValue(expected), field.GetValue(actual)) is { } difference)
                return $".{field.Name}{difference}";
        }

        return null;
    }

    private static string? CompareMaps(IDictionary expected, IDictionary actual)
    {
        // Keys from both sides are walked, so an extra key in either is seen. A Dictionary returns
        // null here for an absent key, so a null entry equals no entry, as the save drops null
        // entries.
        foreach (object key in expected.Keys.Cast<object>().Concat(actual.Keys.Cast<object>()))
        {
            if (FirstDifference(expected[key], actual[key]) is { } difference)
                return $"[{key}]{difference}";
        }

        return null;
    }

    private static string? CompareLists(IList expected, IList actual)
    {
        // Counts are compared first, which also keeps the index below within both lists.
        if (expected.Count != actual.Count)
            return $": {expected.Count} elements, not {actual.Count}";
        for (int i = 0; i < expected.Count; i++)
        {
            if (FirstDifference(expected[i], actual[i]) is { } difference)
                return $"[{i}]{difference}";
        }

        return null;
    }
}
