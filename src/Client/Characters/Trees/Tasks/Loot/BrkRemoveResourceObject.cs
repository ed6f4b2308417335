/*
 * Leaves the work to the base class, which fails if no resource is set.
 */
namespace Murvel.Client.Characters;

/// <summary>Removes a resource.</summary>
public sealed class BrkRemoveResourceObject : RemovalTask
{
    public SharedBrkResourceObjectVariable resourceObject = new();

    protected override bool Try() => Remove(resourceObject);
}
