/*
 * Turns the raw node of a tree into live tasks and variables by reflection, with a new object for
 * each load. The variables are built first, so that fields of tasks can bind to them by name. Then
 * the tasks are built from their roots down, and each is entered in _tasks by its id. Fields that
 * refer to tasks are only noted in _taskIDs, since the task they name may not be built yet, and
 * are linked at the end.
 */
using System.Reflection;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Objects;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Characters;

/// <summary>Builds the tasks and variables of a tree from its node in the design data.</summary>
public sealed class ReferencesDeserialization
{
    private readonly IReadOnlyList<string>? _typeTable;
    private readonly BehaviorSource _source;
    private readonly Dictionary<int, BehaviorTask> _tasks = [];
    private readonly List<(object Holder, FieldInfo Field, int[] Ids)> _taskIDs = [];

    private ReferencesDeserialization(IReadOnlyList<string>? typeTable, BehaviorSource source) =>
        (_typeTable, _source) = (typeTable, source);

    /// <summary>Bad data is logged and leaves the tree without a root, so its users stand still.</summary>
    /// <param name="typeTable">The names of the types that the data gives as numbers.</param>
    public static void Load(RawNode? tree, IReadOnlyList<string>? typeTable, BehaviorSource source)
    {
        try
        {
            new ReferencesDeserialization(typeTable, source).Load(tree ?? throw new InvalidDataException("there is no such tree"));
        }
        catch (Exception e) when (e is InvalidDataException or InvalidCastException or FormatException)
        {
            // The root may be set already when linking fails, so it is taken away again. Other
            // kinds of exceptions go on to the caller.
            source.RootTask = null;
            GameLog.Error($"Failed to deserialize '{source.ReferenceId}': {e.Message}");
        }
    }

    private void Load(RawNode tree)
    {
        foreach (var node in tree.GetObjectList("Variables"))
        {
            if (DeserializeSharedVariable(node as RawNode, fromSource: true) is { } variable)
                _source.Variables.Add(variable);
        }

        _source.EntryTask = DeserializeTask(tree.GetValueOrDefault("EntryTask")) as EntryTask;
        _source.RootTask = DeserializeTask(tree.GetValueOrDefault("RootTask"));
        _source.DetachedTasks = DeserializeTasks(tree, "DetachedTasks");
        foreach (var (holder, field, ids) in _taskIDs)
            LinkTasks(holder, field, ids);
    }

    /// <summary>
    /// The type is given by name or as an index into the table: with two names in the table, 1
    /// gives the second and 5 gives null. Null makes the callers skip the node.
    /// </summary>
    private string? DeserializeType(RawNode node) => node.GetValueOrDefault("Type") switch
    {
        null => null,
        string name => name,
        var index => _typeTable?.ElementAtOrDefault(RawValue.ToInt(index)),
    };

    private List<BehaviorTask> DeserializeTasks(RawNode node, string key) =>
        [.. node.GetObjectList(key).Select(DeserializeTask).OfType<BehaviorTask>()];

    private BehaviorTask? DeserializeTask(object? value)
    {
        if (value is not RawNode node || DeserializeType(node) is not { } name || Create(name, node) is not BehaviorTask task)
            return null;

        // Without an id the number of tasks built so far is used. As a task is entered before its
        // children are read, a root without an id gets 0 and its first child 1.
        task.Id = node.GetInt("ID", _tasks.Count);
        task.FriendlyName = node.GetString("Place");
        task.IsInstant = node.GetBool("Instant", true);
        task.IsDisabled = node.GetBool("Disabled");
        // Links go by id, so a duplicate would make them ambiguous; the throw costs the whole tree
        // its root.
        if (!_tasks.TryAdd(task.Id, task))
            throw new InvalidDataException($"two tasks have the id {task.Id}");

        DeserializeObject(task, node);
        (task as ParentTask)?.Children.AddRange(DeserializeTasks(node, "Children"));
        return task;
    }

    private static object? Create(string name, RawNode node)
    {
        if (TreeTypes.Find(name) is { } type)
            return Activator.CreateInstance(type);

        // A type that isn't found doesn't fail the load: a placeholder keeps the node's text, and
        // a node with children gets the parent kind.
        var text = JSONUtil.ToJsonText(node, minify: true);
        return node.ContainsKey(
            "Children") ? new UnknownParentTask { JSONSerialization = text } : new UnknownTask { JSONSerialization = text };
    }

    /// <summary>Fields that the node doesn't name, or whose value doesn't fit, keep their initial values.</summary>
    private object DeserializeObject(object target, RawNode? node)
    {
        foreach (var field in TaskFields.Of(target.GetType()))
        {
            if (node is null || !node.TryGetValue(field.Name, out var value))
                continue;
            // The test looks at the item type for lists, so a field for one task and a field for
            // several both end up here. A single id is noted as an array of one.
            if (TreeTypes.IsTask(TreeTypes.ItemTypeOf(field.FieldType) ?? field.FieldType))
                _taskIDs.Add((target, field, value is RawList ids ? [.. ids.Select(RawValue.ToInt)] : [RawValue.ToInt(value)]));
            else if (ValueToObject(field.FieldType, value) is { } converted)
                field.SetValue(target, converted);
        }

        return target;
    }

    private object? ValueToObject(Type type, object? value)
    {
        // Null tells DeserializeObject to leave the field as it is. Fields for live objects of the
        // scene are never filled from data.
        if (value is null || type.IsAssignableTo(typeof(ILive)))
            return null;
        if (TreeTypes.IsVariable(type))
            return DeserializeSharedVariable(value as RawNode, fromSource: false) is { } found
                && type.IsInstanceOfType(found) ? found : null;
        if (TreeTypes.ItemTypeOf(type) is { } itemType)
            return value is RawList items ? ToList(type, itemType, items) : null;
        // Other types are built as nested objects, field by field; if the value isn't a node, the
        // new object keeps its initial values.
        return TreeValues.IsPlain(
            type) ? TreeValues.Convert(value, type) : DeserializeObject(Activator.CreateInstance(type)!, value as RawNode);
    }

    private object? ToList(Type type, Type itemType, RawList items)
    {
        var array = Array.CreateInstance(itemType, items.Count);
        // An item that converts to null keeps its slot, as null or zero, so the items after it
        // keep their index.
        for (var i = 0; i < items.Count; i++)
            array.SetValue(ValueToObject(itemType, items[i]), i);
        // A type that isn't an array needs a constructor that takes the items as its one argument.
        return type.IsArray ? array : Activator.CreateInstance(type, array as object);
    }

    /// <param name="fromSource">It is one of the tree's own list, and so can't be bound to one of those.</param>
    private SharedVariable? DeserializeSharedVariable(RawNode? node, bool fromSource)
    {
        if (node is null || DeserializeType(node) is not { } typeName || TreeTypes.Find(typeName) is not { } type)
            return null;

        var name = node.GetString("Name");
        // A task's variable that names a declared one of exactly the same type gets that very
        // object, so tasks that use the name share its value. If the types differ, a new variable
        // is made with the same name and marked as shared.
        var declared = fromSource || name.Length == 0 ? null : _source.FindVariable(name);
        if (declared?.GetType() == type)
            return declared;
        if (Activator.CreateInstance(type) is not SharedVariable variable)
            return null;

        variable.Name = name;
        variable.IsShared = declared is not null || node.GetBool("IsShared", variable.IsShared);
        variable.IsDynamic = node.GetBool("IsDynamic");
        // A dynamic variable found in a task joins the tree's list in place of the declared one of
        // another type, if there is one, so later tasks bind to it by name. The tree's own
        // variables are left out here because Load adds them itself.
        if (variable.IsDynamic && !fromSource)
        {
            _source.Variables.RemoveAll(other => other == declared);
            _source.Variables.Add(variable);
        }

        // A variable that starts with a recoverable wrapper keeps it, and its value in the data is
        // ignored.
        if (variable.GetValue() is not IRecoverableSharedVariableWrapper && node.TryGetValue("mValue", out var value))
            variable.SetValue(ValueToObject(variable.ValueType, value));
        return variable;
    }

    private void LinkTasks(object holder, FieldInfo field, int[] ids)
    {
        // One unknown id fails the whole load, even if the other ids of the field are found.
        var tasks = Array.ConvertAll(ids, id => _tasks.GetValueOrDefault(id) ?? throw new InvalidDataException($"no task has the id {id}"));
        if (field.FieldType.GetElementType() is { } itemType)
        {
            // Tasks of another type are left out, so ids 3 and 7 give an array of one if only 3
            // fits. The copy is needed because the field takes an array of its own item type, not
            // of BehaviorTask.
            var fitting = Array.FindAll(tasks, itemType.IsInstanceOfType);
            var array = Array.CreateInstance(itemType, fitting.Length);
            fitting.CopyTo(array, 0);
            field.SetValue(holder, array);
        }
        else if (tasks is [var first, ..] && field.FieldType.IsInstanceOfType(first))
            field.SetValue(holder, first);
    }
}
