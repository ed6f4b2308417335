/*
 * Copies the entry that bears the variable's name out of the selected state, and finishes within
 * one update.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives a variable its value from a state.</summary>
public abstract class LoadVariableTask<TVariable, T> : StateVariableTask<TVariable, T>
    where TVariable : SharedVariable<T>, new()
    where T : notnull
{
    public override BehaviorStatus OnUpdate()
    {
        if (source.Unwrap is not { } state)
            return BehaviorStatus.Failure;
        // A missing entry still succeeds, and resets the variable to false, 0 or the empty text.
        variable.Value = Read(state);
        return BehaviorStatus.Success;
    }
}
