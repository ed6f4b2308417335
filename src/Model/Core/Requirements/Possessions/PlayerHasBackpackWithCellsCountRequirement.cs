/*
 * Goes through the cells of every inventory that the global map returns and stops at the first
 * large enough backpack.
 */
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player owns a backpack of at least so many cells, wherever it is kept.</summary>
[TypeKey<IRequirement>("player_has_backpack_with_cells_count")]
public sealed class PlayerHasBackpackWithCellsCountRequirement(RawNode node) : Requirement(node)
{
    private readonly int _cellsCount = node.GetInt("cells_count");

    public override bool Check(IEntity entity, World world)
    {
        foreach (var inventories in world.GlobalMap.GetEveryInventory())
            foreach (var cell in inventories.Cells)
            {
                // An empty cell has a null stack and fails the pattern. Size is the number of
                // cells in the backpack's inventory description, whatever it holds.
                if (cell.Stack?.GetDescription() is { IsBackpack: true, EquipBehaviour: BackpackEquipBehaviour backpack }
                    && world.References.Inventories[backpack.BackpackInventoryId].Cells.Count >= _cellsCount)
                    return true;
            }

        return false;
    }
}
