/*
 * Builds typed objects from parsed tables by reflection. CsvTablesToTableObject picks a table for
 * each property and hands it to ParseRawCsvList, which lets the list fill itself or calls Parse
 * for each row. Parse sets the properties that CsvDataObjectMeta paired with columns, reading
 * cells through _readers.
 */
using System.Collections;
using System.Reflection;

namespace Murvel.Shared.Csv;

/// <summary>Turns rows into objects, and tables into lists of them.</summary>
public static class CsvToDto
{
    /// <summary>
    /// Keyed by the exact property type, so a nullable int does not match int. A long is read with
    /// AsInt and then widened; a float is read as a double and then narrowed.
    /// </summary>
    private static readonly Dictionary<Type, Func<CsvRecord, string, object>> _readers = new()
    {
        [typeof(bool)] = (record, column) => record.AsBool(column),
        [typeof(long)] = (record, column) => (long)record.AsInt(column),
        [typeof(int)] = (record, column) => record.AsInt(column),
        [typeof(float)] = (record, column) => (float)record.AsDouble(column),
        [typeof(double)] = (record, column) => record.AsDouble(column),
        [typeof(List<int>)] = (record, column) => record.AsListInt(column),
        [typeof(List<double>)] = (record, column) => record.AsListDouble(column),
        [typeof(List<string>)] = (record, column) => record.AsListString(column),
        [typeof(Dictionary<string, int>)] = (record, column) => record.AsDictionaryInt(column),
        [typeof(Dictionary<string, double>)] = (record, column) => record.AsDictionaryDouble(column),
        [typeof(Dictionary<string, string>)] = (record, column) => record.AsDictionaryString(column),
        [typeof(DateTime)] = (record, column) => record.AsDateTime(column),
    };

    /// <summary>
    /// The type needs a parameterless constructor.
    /// </summary>
    public static object Parse(CsvRecord record, CsvDataObjectMeta meta)
    {
        var result = Activator.CreateInstance(meta.MessageType)!;
        foreach (var (column, property) in meta.NameToProperty)
        {
            // A type without a reader gets the cell as a string, and SetValue throws if the
            // property cannot hold one.
            property.SetValue(
                result,
                _readers.TryGetValue(property.PropertyType, out var read) ? read(record, column) : record.AsString(column));
        }

        return result;
    }

    /// <summary>A new list of a given type: one that fills itself, or one with an object for each row.</summary>
    public static object ParseRawCsvList(CsvTable table, Type listType)
    {
        // Tested first, because such a type need not be generic, while the path below takes the
        // row type from its first generic argument.
        if (typeof(IRawCsvTableAssignable).IsAssignableFrom(listType))
        {
            var assignable = (IRawCsvTableAssignable)Activator.CreateInstance(listType)!;
            assignable.Assign(table);
            return assignable;
        }

        // Built once for the table and shared by its rows.
        var meta = new CsvDataObjectMeta(table.Header, listType.GetGenericArguments()[0]);
        // The count goes to the constructor as a capacity, so the list still starts empty.
        var list = (IList)Activator.CreateInstance(listType, table.Records.Count)!;
        foreach (var record in table.Records)
            list.Add(Parse(record, meta));
        return list;
    }

    public static List<T> CsvTableToObjectList<T>(CsvTable table) => (List<T>)ParseRawCsvList(table, typeof(List<T>));

    public static List<T> CsvTableToObjectList<T>(string text) =>
        CsvTableToObjectList<T>(CsvDescriptor.ParseRawCsvWithHeader(text));

    /// <summary>An object whose every property is a list, made from the table with the property's name in snake case.</summary>
    public static T CsvTablesToTableObject<T>(IReadOnlyDictionary<string, CsvTable> tables)
        where T : new()
    {
        // Held as object so that a struct is boxed once; otherwise each SetValue would change a
        // temporary copy.
        object result = new T();
        // A property without its table makes the lookup throw, while a table without a property is
        // ignored.
        foreach (var property in typeof(T).GetProperties(BindingFlags.Public | BindingFlags.Instance))
            property.SetValue(result, ParseRawCsvList(tables[CsvSnakeCase.ToSnakeCase(property.Name)!], property.PropertyType));
        return (T)result;
    }

    /// <summary>
    /// Parses all texts first, even those that no property of T asks for.
    /// </summary>
    public static T CsvTablesToTableObject<T>(IReadOnlyDictionary<string, string> texts)
        where T : new() =>
        CsvTablesToTableObject<T>(texts.ToDictionary(pair => pair.Key, pair => CsvDescriptor.ParseRawCsvWithHeader(pair.Value)));
}
