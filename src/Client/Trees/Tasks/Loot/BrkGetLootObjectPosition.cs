/*
 * Stores the position of the loot object; when the variable is empty, Store receives null instead
 * of a position.
 */
using Murvel.Client.Trees.Variables;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Loot;

/// <summary>Stores where a chest is.</summary>
public sealed class BrkGetLootObjectPosition : InstantAction
{
    public SharedBrkLootObjectVariable owner = new();
    public SharedVector3 storeResult = new();

    protected override bool Try() => storeResult.Store(owner.Unwrap?.Position);
}
