/*
 * Clears the cells of the loot object's inventories, and fails without clearing anything if the
 * variable is empty.
 */
using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Loot;

/// <summary>Empties a chest.</summary>
public sealed class BrkLootObjectClearInventories : InstantAction
{
    public SharedBrkLootObjectVariable target = new();

    protected override bool Try()
    {
        target.Unwrap?.Inventories.ClearCells();
        return target.Unwrap is not null;
    }
}
