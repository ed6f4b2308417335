/*
 * Supplies only the calculation: the inherited OnUpdate passes in the state's entry and writes the
 * result to both the entry and the variable.
 */
using Murvel.Platform.Behaviors;
using Murvel.Platform.Behaviors.Values;

namespace Murvel.Client.Characters;

/// <summary>Combines a state's boolean with another.</summary>
public sealed class BrkBoolVariableOperator : SaveVariableTask<SharedBool, bool>
{
    public BoolOperation operation;
    public SharedBool bool2 = new();

    protected override bool Next(bool stored) => Arithmetic.Apply(operation, stored, bool2.Value);
}
