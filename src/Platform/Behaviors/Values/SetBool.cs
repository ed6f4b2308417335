/*
 * Copies one shared boolean's current value into another when the assignment runs.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Stores a boolean.</summary>
public sealed class SetBool : Assignment
{
    public SharedBool boolValue = new();
    public SharedBool storeResult = new();

    protected override void Assign() => storeResult.Value = boolValue.Value;
}
