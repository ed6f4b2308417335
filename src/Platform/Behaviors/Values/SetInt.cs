/*
 * Copies one shared integer's current value into another when the assignment runs.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Stores a whole number.</summary>
public sealed class SetInt : Assignment
{
    public SharedInt intValue = new();
    public SharedInt storeResult = new();

    protected override void Assign() => storeResult.Value = intValue.Value;
}
