/*
 * Copies one shared string's current value into another when the assignment runs, unchanged.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Stores a text.</summary>
public sealed class SetString : Assignment
{
    public SharedString stringValue = new();
    public SharedString storeResult = new();

    protected override void Assign() => storeResult.Value = stringValue.Value;
}
