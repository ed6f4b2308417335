/*
 * Computes from the state's entry, not from the variable's present value; a missing entry counts
 * as 0.
 */
using Murvel.Platform.Behaviors;
using Murvel.Platform.Behaviors.Values;

namespace Murvel.Client.Characters;

/// <summary>Computes with a state's whole number.</summary>
public sealed class BrkIntVariableOperator : SaveVariableTask<SharedInt, int>
{
    public NumberOperation operation;
    public SharedInt integer2 = new();

    protected override int Next(int stored) => Arithmetic.Apply(operation, stored, integer2.Value);
}
