using System.Reflection;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>
/// What is reset in a tree before the next user gets it: the tree's variables, and whatever of the scene or the world the tasks'
/// public fields hold. Lists and the tasks' own numbers and texts carry over.
/// </summary>
public sealed class BehaviorTreeDefaultValues
{
    private readonly List<(SharedVariable Variable, object? Value)> _values = [];
    private readonly List<IRecoverableSharedVariableWrapper> _wrappers = [];
    private readonly List<(BehaviorTask Task, FieldInfo Field)> _nullables = [];
    private readonly BehaviorSource _tree;
    private readonly int _variableCount;

    /// <param name="tree">As it was loaded.</param>
    public BehaviorTreeDefaultValues(BehaviorSource tree)
    {
        (_tree, _variableCount) = (tree, tree.Variables.Count);
        foreach (var variable in tree.Variables)
        {
            if (!SaveReference(variable) && (variable.ValueType.IsValueType || variable.ValueType == typeof(string)))
                _values.Add((variable, variable.GetValue()));
        }

        if (tree.RootTask is { } root)
            SaveValues(root);
    }

    public void RecoverTreeToDefaults()
    {
        // Callers may have added variables by setting them.
        _tree.Variables.RemoveRange(_variableCount, _tree.Variables.Count - _variableCount);
        foreach (var (variable, value) in _values)
            variable.SetValue(value);
        foreach (var wrapper in _wrappers)
            wrapper.RecoverDefaults();
        foreach (var (task, field) in _nullables)
            field.SetValue(task, null);
    }

    private static bool IsOfScene(Type type) => type.IsAssignableTo(typeof(ILive));

    private void SaveValues(BehaviorTask task)
    {
        foreach (var field in TaskFields.Of(task.GetType()).Where(static field => field.IsPublic))
        {
            if (IsOfScene(field.FieldType))
                _nullables.Add((task, field));
            else if (field.GetValue(task) is SharedVariable variable && !_tree.Variables.Contains(variable))
                SaveReference(variable);
        }

        foreach (var child in (task as ParentTask)?.Children ?? [])
            SaveValues(child);
    }

    private bool SaveReference(SharedVariable variable)
    {
        if (variable.GetValue() is IRecoverableSharedVariableWrapper wrapper)
            _wrappers.Add(wrapper);
        else if (IsOfScene(variable.ValueType))
            _values.Add((variable, null));
        else
            return false;
        return true;
    }
}
