/*
 * Passes the resource's position, or null without a resource, to Store, whose answer is the task's
 * result.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores where a resource is.</summary>
public sealed class BrkGetResourceObjectPosition : InstantAction
{
    public SharedBrkResourceObjectVariable owner = new();
    public SharedVector3 storeResult = new();

    protected override bool Try() => storeResult.Store(owner.Unwrap?.Position);
}
