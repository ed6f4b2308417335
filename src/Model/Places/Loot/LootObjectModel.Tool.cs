using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Model.Places;

/// <content>The tool that some chests are broken open with.</content>
public sealed partial class LootObjectModel
{
    /// <summary>Points of durability that a chest costs its tool.</summary>
    private const int UnlockToolWear = 7;

    /// <summary>A worn one comes before one in the bag. A broken one opens nothing.</summary>
    public (IInventories Inventories, DurabilityInventoryStack Tool)? FindUnlockTool(CharacterModel character)
    {
        foreach (var inventories in (IInventories[])[character.Equip, character.Inventories])
        {
            foreach (var cell in inventories.Cells)
            {
                if (cell.Stack is DurabilityInventoryStack { IsBroken: false } tool && tool.Id == Description.UnlockRequirementStackId)
                    return (inventories, tool);
            }
        }

        return null;
    }

    public void WearUnlockTool(CharacterModel character)
    {
        if (FindUnlockTool(character) is var (inventories, tool))
            EquipmentWear.Wear(tool, UnlockToolWear, inventories, character, _world);
    }
}
