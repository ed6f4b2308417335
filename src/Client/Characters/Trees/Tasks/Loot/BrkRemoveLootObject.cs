/*
 * Leaves the work to the base class, which fails without a chest.
 */
namespace Murvel.Client.Characters;

/// <summary>Removes a chest.</summary>
public sealed class BrkRemoveLootObject : RemovalTask
{
    public SharedBrkLootObjectVariable lootObject = new();

    protected override bool Try() => Remove(lootObject);
}
