/*
 * Copies one shared double's current value into another when the assignment runs; a reset zeroes
 * both.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Stores a number of double precision.</summary>
public sealed class SetDouble : Assignment
{
    public SharedDouble doubleValue = new();
    public SharedDouble storeResult = new();

    public override void OnReset() => (doubleValue.Value, storeResult.Value) = (0, 0);

    protected override void Assign() => storeResult.Value = doubleValue.Value;
}
