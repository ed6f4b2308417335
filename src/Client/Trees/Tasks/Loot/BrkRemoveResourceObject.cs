/*
 * Hands the resource variable to the inherited Remove, whose result decides whether the task
 * succeeds.
 */
using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Loot;

/// <summary>Removes a resource.</summary>
public sealed class BrkRemoveResourceObject : RemovalTask
{
    public SharedBrkResourceObjectVariable resourceObject = new();

    protected override bool Try() => Remove(resourceObject);
}
