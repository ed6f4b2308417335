using System.Collections;
using System.Reflection;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

/// <summary>Compares saved records field by field, through everything below them.</summary>
public static class RecordComparer
{
    public static void AssertEqual(object? expected, object? actual)
    {
        if (FirstDifference(expected, actual) is { } difference)
            Assert.Fail(difference);
    }

    /// <summary>Where two records first differ and how ("Inventories[2].Id: axe, not bow"), or null.</summary>
    public static string? FirstDifference(object? expected, object? actual, string path = "")
    {
        if (expected is null || actual is null || expected.GetType() != actual.GetType())
            return expected == actual ? null : $"{path}: {expected ?? "null"}, not {actual ?? "null"}";
        return expected switch
        {
            IDictionary map => CompareMaps(map, (IDictionary)actual, path),
            IList list => CompareLists(list, (IList)actual, path),
            string or Vector3Data or ValueType => expected.Equals(actual) ? null : $"{path}: {expected}, not {actual}",
            _ => SavedFields(expected.GetType())
                .Select(field => FirstDifference(field.GetValue(expected), field.GetValue(actual), $"{path}.{field.Name}"))
                .FirstOrDefault(difference => difference is not null),
        };
    }

    public static IEnumerable<FieldInfo> SavedFields(Type type) => type.GetFields()
        .Where(field => field.IsDefined(typeof(JsonNameAttribute)) || type == typeof(UnicodeStringData) || type == typeof(BitArrayData));

    private static string? CompareMaps(IDictionary expected, IDictionary actual, string path) =>
        expected.Keys.Cast<object>().Concat(actual.Keys.Cast<object>())
            .Select(key => FirstDifference(expected[key], actual[key], $"{path}[{key}]"))
            .FirstOrDefault(difference => difference is not null);

    private static string? CompareLists(IList expected, IList actual, string path) =>
        expected.Count != actual.Count
            ? $"{path}: {expected.Count} elements, not {actual.Count}"
            : Enumerable.Range(0, expected.Count)
                .Select(i => FirstDifference(expected[i], actual[i], $"{path}[{i}]"))
                .FirstOrDefault(difference => difference is not null);
}
