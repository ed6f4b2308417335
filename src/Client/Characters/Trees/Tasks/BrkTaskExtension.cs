using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>What the game's tasks share, whichever base they have.</summary>
public static class BrkTaskExtension
{
    /// <summary>The context of the task's tree; the first task that asks makes it.</summary>
    public static BrkTaskContext SetupTaskContext(this BehaviorTask task)
    {
        var behavior = task.Owner ?? throw new InvalidOperationException("The task belongs to no running tree.");
        return (BrkTaskContext)(behavior.RuntimeContext ??=
            new BrkTaskContext(behavior, GameManager.Instance ?? throw new InvalidOperationException("No game is running.")));
    }

    /// <summary>Fails for a mistake in the tree, which only development builds log.</summary>
    public static bool Reject(this BehaviorTask task, string mistake)
    {
        LogInDevelopment(task, mistake);
        return false;
    }

    /// <summary>Gives the tree's variables the values that the state has under their names.</summary>
    public static void InitDeclaredVariablesFromStorage(this BehaviorTask task, SessionState storage)
    {
        foreach (var variable in task.Owner?.Source.Variables ?? [])
        {
            switch (variable)
            {
                case SharedBool flag when storage.Bool.TryGetValue(variable.Name, out var value):
                    flag.Value = value;
                    break;
                case SharedInt number when storage.Int.TryGetValue(variable.Name, out var value):
                    number.Value = value;
                    break;
                case SharedDouble number when storage.Double.TryGetValue(variable.Name, out var value):
                    number.Value = value;
                    break;
                // States know no single precision, but most tasks take their distances and times in it.
                case SharedFloat number when storage.Double.TryGetValue(variable.Name, out var value):
                    number.Value = (float)value;
                    break;
                case SharedString text when storage.String.TryGetValue(variable.Name, out var value):
                    text.Value = value;
                    break;
            }
        }
    }

    /// <summary>The record whose id a variable holds; null for an empty or unknown id.</summary>
    public static T? Find<T>(this Descriptions<T> table, SharedString id) where T : class =>
        id.Value is { Length: > 0 } key && table.TryGetValue(key, out var record) ? record : null;

    /// <summary>False, and the variable keeps its value, if there is nothing to store.</summary>
    public static bool Store<T>(this SharedVariable<T> variable, T? value) where T : struct
    {
        variable.Value = value ?? variable.Value;
        return value is not null;
    }

    public static bool IsEmpty(this SharedString text) => string.IsNullOrEmpty(text.Value);

    public static string Text(this SharedString text) => text.Value ?? "";

    public static bool Contains(this SharedStringList list, string? text) => text is not null && list.Value.Contains(text);

    [System.Diagnostics.Conditional("DEBUG")]
    private static void LogInDevelopment(BehaviorTask task, string text) =>
        task.Owner?.Stage.Log.Error($"{text} ({task.FriendlyName})", task.Owner);
}
