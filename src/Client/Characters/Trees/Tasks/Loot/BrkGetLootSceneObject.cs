/*
 * Finds the chest's view through the location controller and stores its owner object; without a
 * view it stores null and fails.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the object of a chest's view.</summary>
public sealed class BrkGetLootSceneObject : InstantAction
{
    public SharedBrkLootObjectVariable owner = new();
    public SharedSceneObject storeResult = new();

    protected override bool Try() => (storeResult.Value = Context.LocationController.FindLootObject(owner.Unwrap)?.Owner) is not null;
}
