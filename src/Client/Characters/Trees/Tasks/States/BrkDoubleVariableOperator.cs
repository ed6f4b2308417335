/*
 * The state's entry is the first operand and double2 the second; the inherited OnUpdate stores the
 * result in entry and variable.
 */
using Murvel.Platform.Behaviors;
using Murvel.Platform.Behaviors.Values;

namespace Murvel.Client.Characters;

/// <summary>Computes with a state's number.</summary>
public sealed class BrkDoubleVariableOperator : SaveVariableTask<SharedDouble, double>
{
    public NumberOperation operation;
    public SharedDouble double2 = new();

    protected override double Next(double stored) => Arithmetic.Apply(operation, stored, double2.Value);
}
