/*
 * Turns the relation between two whole numbers into a status, with equality decided exactly,
 * without a tolerance.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Compares two whole numbers.</summary>
public sealed class IntComparison : ConditionalTask
{
    public NumberRelation operation;
    public SharedInt integer1 = new();
    public SharedInt integer2 = new();

    public override BehaviorStatus OnUpdate() =>
        Arithmetic.Holds(operation, integer1.Value, integer2.Value, integer1.Value == integer2.Value).ToStatus();
}
