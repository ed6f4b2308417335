/*
 * Copies one shared vector's current value into another when the assignment runs, unchanged.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Stores a point.</summary>
public sealed class SetVector3 : Assignment
{
    public SharedVector3 vector3Value = new();
    public SharedVector3 storeResult = new();

    protected override void Assign() => storeResult.Value = vector3Value.Value;
}
