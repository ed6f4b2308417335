using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <content>The shapes in which tables and records are written.</content>
public sealed partial class References
{
    /// <summary>The record of the class that is registered under the node's "type".</summary>
    public T BuildTypedDescription<T>(RawNode node) => ModelFactoryManager.Build<T>(node.GetString("type"), string.Empty, node, this);

    /// <inheritdoc cref="BuildTypedDescription{T}(RawNode)"/>
    public T BuildTypedDescription<T>(string id, RawNode node) => ModelFactoryManager.Build<T>(node.GetString("type"), id, node, this);

    /// <summary>A table inside of a record, whose entries each have a "type".</summary>
    public Descriptions<T> BuildTypedDictionaryDescription<T>(RawNode node) => node.ToDescriptions(BuildTypedDescription<T>);

    /// <summary>An object for each id.</summary>
    private Descriptions<T> CreateDescriptions<T>(string key) => Table(key, (id, entries) => BuildDescription<T>(id, entries.GetNode(id)));

    /// <summary>An object with a "type" for each id.</summary>
    private Descriptions<T> CreateTypedDescriptions<T>(string key) =>
        Table(key, (id, entries) => BuildTypedDescription<T>(id, entries.GetNode(id)));

    /// <summary>An array of objects for each id.</summary>
    private Descriptions<T> CreateDescriptionsAsNodeList<T>(string key) =>
        Table(key, (id, entries) => BuildDescription<T>(id, entries.GetNodeList(id)));

    /// <summary>An array of texts for each id.</summary>
    private Descriptions<T> CreateDescriptionsAsStringList<T>(string key) =>
        Table(key, (id, entries) => BuildDescription<T>(id, entries.GetStringList(id)));

    /// <summary>The whole node is one record.</summary>
    private T Record<T>(string key) => Record(key, node => BuildDescription<T>(string.Empty, node));

    private T Record<T>(string key, Func<RawNode, T> build)
    {
        var node = TakeNode(key);
        return Audit is null ? build(node) : Audit.BuildRecord(key, node, build);
    }

    /// <param name="build">Makes the record of an id, given the object that holds all entries.</param>
    /// <param name="isEntry">Tells the keys that get a record; without it, all do.</param>
    private Descriptions<T> Table<T>(string key, Func<string, RawNode, T> build, Func<string, RawNode, bool>? isEntry = null) =>
        Record(key, entries =>
        {
            var table = new Descriptions<T> { CollectionName = key, Audit = Audit };
            table.EnsureCapacity(entries.Count);
            foreach (var id in entries.Keys.Where(id => isEntry?.Invoke(id, entries) ?? true))
                AddEntry(table, id, entries, build);
            return table;
        });

    /// <summary>A table whose entries are written in groups; an id may stand in one group only.</summary>
    /// <param name="build">Makes the record from the group's name, the id, and the object that holds the group's entries.</param>
    private Descriptions<T> Grouped<T>(string key, Func<string, string, RawNode, T> build) => Record(key, groups =>
    {
        var table = new Descriptions<T> { CollectionName = key, Audit = Audit };
        foreach (var group in groups.Keys)
            foreach (var id in groups.GetNode(group).Keys)
                AddEntry(table, id, groups.GetNode(group), (_, entries) => build(group, id, entries));
        return table;
    });

    /// <summary>The only record of a table.</summary>
    private T Only<T>(Descriptions<T> table)
    {
        if (table.Count == 1)
            return table.GetAt(0).Value;

        Audit?.FailIfBroken(table.CollectionName);
        throw new InvalidDataException($"The table \"{table.CollectionName}\" must have one entry, not {table.Count}.");
    }

    private T BuildDescription<T>(string id, object source) => (T)Constructors.Invoke(typeof(T), id, source, this);

    private void AddEntry<T>(Descriptions<T> table, string id, RawNode entries, Func<string, RawNode, T> build)
    {
        if (Audit is null)
            table.Add(id, build(id, entries));
        else
            Audit.BuildEntry(table.CollectionName, id, entries, () => table.Add(id, build(id, entries)));
    }

    /// <summary>Each node is given away once, which frees it as soon as its records are built.</summary>
    private RawNode TakeNode(string key)
    {
        Audit?.FailIfLost(key);
        if (!_takenKeys.Add(key))
            throw new InvalidDataException($"The table \"{key}\" is needed by a record that it needs itself.");
        if (_repositories.Remove(key, out var node))
            return node as RawNode ?? throw new InvalidCastException($"The table \"{key}\" is no object.");

        Audit?.FailMissingTable(key);
        throw new KeyNotFoundException($"There is no table \"{key}\".");
    }

    /// <summary>Lets each record of a table find those that it names.</summary>
    private void Resolve<T>(Descriptions<T> table, Action<T> resolve)
    {
        foreach (var (id, record) in table)
        {
            if (Audit is null)
                resolve(record);
            else
                Audit.Guard($"{table.CollectionName} '{id}'", id, () => resolve(record));
        }
    }

    /// <summary>Runs a step of the load. A check notes its failure and goes on.</summary>
    private void Guard(string name, Action step)
    {
        if (Audit is null)
            step();
        else
            Audit.Guard(name, name, step);
    }
}
