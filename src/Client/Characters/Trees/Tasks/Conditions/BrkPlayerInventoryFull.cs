namespace Murvel.Client.Characters;

/// <summary>The player has no empty cell, not even in a torn backpack.</summary>
public sealed class BrkPlayerInventoryFull : BrkConditional
{
    protected override bool Holds()
    {
        var inventories = Context.Player.Character.Inventories;
        return inventories.OccupiedCellsCount() == inventories.CellsCount();
    }
}
