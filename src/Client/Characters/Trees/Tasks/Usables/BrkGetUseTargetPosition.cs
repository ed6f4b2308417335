/*
 * Takes the position from the origin of the target's entry point container; without a target or
 * container, Store is given null.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores where a use target is.</summary>
public sealed class BrkGetUseTargetPosition : InstantAction
{
    public SharedBrkUseTargetVariable useTarget = new();
    public SharedVector3 storeResult = new();

    protected override bool Try() => storeResult.Store(useTarget.Unwrap?.EntryPointContainer?.Origin.Position);
}
