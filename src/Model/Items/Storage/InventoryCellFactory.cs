using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

/// <summary>Makes the kind of cell that a layout asks for.</summary>
public static class InventoryCellFactory
{
    /// <summary>
    /// Picks the cell class from the layout's type: "simple" and "tag" share one class, since
    /// InventoryCell reads the tag rule from its description, while "equip" has its own. Any other
    /// type throws.
    /// </summary>
    public static IInventoryCell CreateCell(
        CharacterModel? character, InventoryCellDescription description, InventoryCellData data, World world) =>
        description.Type switch
        {
            "equip" => new EquipInventoryCell(character, description, data, world),
            "simple" or "tag" => new InventoryCell(character, description, data, world),
            _ => throw new InvalidOperationException($"Unknown InventoryCell type: {description.Type}"),
        };
}
