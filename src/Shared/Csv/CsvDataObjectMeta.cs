/*
 * Ties a header to a class by working out, once at construction, which writable property belongs
 * to which column, and fails there if a property has no column.
 */
using System.Reflection;

namespace Murvel.Shared.Csv;

/// <summary>Which column fills which property of a class: the one with its name in snake case.</summary>
public sealed class CsvDataObjectMeta
{
    public CsvDataObjectMeta(string headerLine, Type type)
        : this(new CsvHeader(headerLine), type)
    {
    }

    public CsvDataObjectMeta(CsvHeader header, Type type)
    {
        CsvHeader = header;
        MessageType = type;
        // Properties without a setter are skipped and need no column.
        foreach (var property in type.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(property => property.CanWrite))
        {
            var column = CsvSnakeCase.ToSnakeCase(property.Name)!;
            // The check runs one way only: a column that no property matches is accepted and is
            // merely absent from NameToProperty.
            if (!header.Names.Contains(column))
            {
                throw new ArgumentException(
                    $"CsvDataObjectMeta: type \"{type.Name}\" contain property \"{property.Name}\" " +
                    $"that not contains in CsvHeader \"{header}\" as \"{column}\".",
                    property.Name);
            }

            NameToProperty.Add(column, property);
        }
    }

    public CsvHeader CsvHeader { get; }

    public Type MessageType { get; }

    public Dictionary<string, PropertyInfo> NameToProperty { get; } = [];
}
