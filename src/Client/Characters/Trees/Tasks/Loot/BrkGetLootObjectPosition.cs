/*
 * Passes the chest's position, or null without a chest, to Store, whose answer is the task's
 * result.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores where a chest is.</summary>
public sealed class BrkGetLootObjectPosition : InstantAction
{
    public SharedBrkLootObjectVariable owner = new();
    public SharedVector3 storeResult = new();

    protected override bool Try() => storeResult.Store(owner.Unwrap?.Position);
}
