using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a point that is given as seen from a use target.</summary>
public sealed class BrkGetUseTargetPositionRelative : InstantAction
{
    public SharedBrkUseTargetVariable useTarget = new();
    public SharedVector3 offsetRelativeDirection = new();
    public SharedVector3 storeResult = new();

    protected override bool Try() =>
        storeResult.Store(useTarget.Unwrap?.EntryPointContainer?.Origin.ToWorld(offsetRelativeDirection.Value));
}
