using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Works on the entry of a state that is named like a variable of the tree.</summary>
public abstract class StateVariableTask<TVariable, T> : ActionTask
    where TVariable : SharedVariable<T>, new()
    where T : notnull
{
    public SharedBrkSessionStateVariable source = new();
    public TVariable variable = new();

    protected Dictionary<string, T> TableOf(SessionState state) =>
        state.Bool as Dictionary<string, T> ?? state.Int as Dictionary<string, T> ?? state.Double as Dictionary<string, T>
        ?? (Dictionary<string, T>)(object)state.String;

    /// <summary>False, 0 or the empty text if the state has none.</summary>
    protected T Read(SessionState state) => TableOf(state).TryGetValue(variable.Name, out var stored) ? stored : OrEmpty(default);

    protected static T OrEmpty(T? value) => value ?? (T)(object)"";
}
