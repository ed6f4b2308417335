/*
 * Passes both whole numbers and the operation to Arithmetic.Apply, and stores what it returns
 * without a cast.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Computes with two whole numbers.</summary>
public sealed class IntOperator : Assignment
{
    public NumberOperation operation;
    public SharedInt integer1 = new();
    public SharedInt integer2 = new();
    public SharedInt storeResult = new();

    protected override void Assign() => storeResult.Value = Arithmetic.Apply(operation, integer1.Value, integer2.Value);
}
