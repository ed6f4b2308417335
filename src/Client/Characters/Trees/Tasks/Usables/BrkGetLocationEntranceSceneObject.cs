/*
 * Copies the Owner of a route decor controller into storeResult; any other target, or none, fails
 * and leaves the earlier stored value in place.
 */
using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the object of an exit.</summary>
public sealed class BrkGetLocationEntranceSceneObject : InstantAction
{
    public SharedBrkUseTargetVariable owner = new();
    public SharedSceneObject storeResult = new();

    protected override bool Try()
    {
        if (owner.Unwrap is not LocationRouteDecorController exit)
            return false;

        storeResult.Value = exit.Owner;
        return true;
    }
}
