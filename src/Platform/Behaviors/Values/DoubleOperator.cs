/*
 * Hands both values to Arithmetic.Apply and stores the result, as one step of a behavior.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Computes with two numbers.</summary>
public sealed class DoubleOperator : Assignment
{
    public NumberOperation operation;
    public SharedDouble double1 = new();
    public SharedDouble double2 = new();
    public SharedDouble storeResult = new();

    public override void OnReset() => (operation, double1.Value, double2.Value, storeResult.Value) = (default, 0, 0, 0);

    protected override void Assign()
    {
        // An operation outside Add to Modulo (0 to 6) leaves the earlier result in place.
        if (operation is >= NumberOperation.Add and <= NumberOperation.Modulo)
            storeResult.Value = Arithmetic.Apply(operation, double1.Value, double2.Value);
    }
}
