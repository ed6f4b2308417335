/*
 * Clears the cells of the chest's inventories, and succeeds for any chest, even one already empty.
 */
namespace Murvel.Client.Characters;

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
