/*
 * Copies one shared float's current value into another when the assignment runs.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Stores a number.</summary>
public sealed class SetFloat : Assignment
{
    public SharedFloat floatValue = new();
    public SharedFloat storeResult = new();

    protected override void Assign() => storeResult.Value = floatValue.Value;
}
