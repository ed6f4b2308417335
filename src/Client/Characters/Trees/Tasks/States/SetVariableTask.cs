using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives a value to a variable and to its entry in a state.</summary>
public abstract class SetVariableTask<TVariable, T> : SaveVariableTask<TVariable, T>
    where TVariable : SharedVariable<T>, new()
    where T : notnull
{
    public TVariable value = new();

    protected override T? Next(T stored) => value.Value;
}
