/*
 * Turns the relation between two values into a status, with equality decided by
 * Arithmetic.Approximately, so that rounding differences need not count.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Compares two numbers of single precision.</summary>
public sealed class FloatComparison : ConditionalTask
{
    public NumberRelation operation;
    public SharedFloat float1 = new();
    public SharedFloat float2 = new();

    public override BehaviorStatus OnUpdate() =>
        Arithmetic.Holds(operation, float1.Value, float2.Value, Arithmetic.Approximately(float1.Value, float2.Value)).ToStatus();
}
