using Murvel.Platform.Behaviors;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>Writes a variable into a state, and fails for one that is read-only.</summary>
public abstract class SaveVariableTask<TVariable, T> : StateVariableTask<TVariable, T>
    where TVariable : SharedVariable<T>, new()
    where T : notnull
{
    public override BehaviorStatus OnUpdate()
    {
        if (source.Unwrap is not { } state)
            return BehaviorStatus.Failure;
        if (state.IsReadonly)
        {
            GameLog.Warning($"{GetType().Name}: storage \"{state.Id}\" is readonly");
            return BehaviorStatus.Failure;
        }

        TableOf(state)[variable.Name] = variable.Value = OrEmpty(Next(Read(state)));
        return BehaviorStatus.Success;
    }

    /// <summary>What both the variable and the state get.</summary>
    protected virtual T? Next(T stored) => variable.Value;
}
