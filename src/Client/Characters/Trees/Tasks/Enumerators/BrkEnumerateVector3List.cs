/*
 * Copies the point at the given index into storeResult, and stops as soon as the index reaches the
 * list's present count.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Goes through a list of points.</summary>
public sealed class BrkEnumerateVector3List : BrkEnumerator
{
    public SharedVector3List vector3List = new();
    public SharedVector3 storeResult = new();

    protected override bool CanEnumerate(int index) => index < vector3List.Value.Count;

    protected override void Enumerate(int index) => storeResult.Value = vector3List.Value[index];
}
