/*
 * Copies properties marked with DescrKeyAttribute from a node into a view and back, by reflection.
 * Load and Save both work from the entries that Of finds once for each type and keeps. An entry's
 * Absent is the value that stands for a missing key: Save leaves such a value out, and Load puts
 * it back.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>Moves the marked properties of views between them and their nodes.</summary>
internal static class DescrKeys
{
    private static readonly ConcurrentDictionary<Type, Entry[]> Known = new();

    public static void Load(DescrView view, RawNode node)
    {
        foreach (var entry in Of(view.GetType()))
        {
            var type = entry.Property.PropertyType;
            if (node.ContainsKey(entry.Mark.Key))
                entry.Property.SetValue(view, DescrValues.Read(node, entry.Mark.Key, type));
            else
                entry.Property.SetValue(view, type.IsAssignableTo(typeof(IList)) ? Activator.CreateInstance(type) : entry.Absent);
        }
    }

    public static void Save(DescrView view, RawNode node)
    {
        foreach (var (mark, property, absent) in Of(view.GetType()))
        {
            var value = property.GetValue(view);
            // If a new view has 5 and IsDefaultKept is set, 5 is left out and 0 is written. An
            // omitted key is not removed from the node, which should therefore be fresh.
            if (mark.Always || !(value is ICollection list ? list.Count == 0 : Equals(value, absent)))
                node[mark.Key] = DescrValues.Write(value);
        }
    }

    private static Entry[] Of(Type type) => Known.GetOrAdd(type, static type =>
    {
        // Made only to read defaults from, so a view needs a public constructor without
        // parameters.
        var fresh = Activator.CreateInstance(type);
        return
        [
            .. Lineage(type)
                .SelectMany(owner => owner.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
                .Select(property => (Mark: property.GetCustomAttribute<DescrKeyAttribute>(), property))
                .Where(entry => entry.Mark is not null)
                .Select(entry => new Entry(
                    entry.Mark!, entry.property, entry.Mark!.IsDefaultKept ? entry.property.GetValue(fresh) : Empty(entry.property.PropertyType))),
        ];
    });

    private static IEnumerable<Type> Lineage(Type type) => type.BaseType is { } above ? Lineage(above).Append(type) : [type];

    private static object? Empty(Type type) => type == typeof(string) ? "" : type.IsValueType ? Activator.CreateInstance(type) : null;

    private sealed record Entry(DescrKeyAttribute Mark, PropertyInfo Property, object? Absent);
}
