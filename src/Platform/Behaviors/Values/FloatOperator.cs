/*
 * Passes both values and the operation to Arithmetic.Apply, then casts the result to single
 * precision before storing it.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Computes with two numbers of single precision.</summary>
public sealed class FloatOperator : Assignment
{
    public NumberOperation operation;
    public SharedFloat float1 = new();
    public SharedFloat float2 = new();
    public SharedFloat storeResult = new();

    protected override void Assign() => storeResult.Value = (float)Arithmetic.Apply(operation, float1.Value, float2.Value);
}
