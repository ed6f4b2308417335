using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Model.Story;

/// <summary>Tells where items can be had. It is asked about everything near a walking player, so it allocates nothing.</summary>
public static class ResourceTrackingHelper
{
    /// <summary>Whether the object holds a wanted item and the player has the tool for it.</summary>
    public static bool CheckResourceObject(ResourceObjectModel resourceObject, Func<InventoryStackDescription, bool> isWanted,
        World world) =>
        Holds(resourceObject, isWanted) && resourceObject.CheckTool(world.Player.Character);

    /// <summary>Whether a wanted item is left in the object: in its loot if it has its own, else among what its kind yields.</summary>
    public static bool Holds(ResourceObjectModel resourceObject, Func<InventoryStackDescription, bool> isWanted)
    {
        if (resourceObject.Amount <= 0)
            return false;
        if (resourceObject.Loot is { } loot)
            return Holds(loot, isWanted);

        foreach (var (item, _) in resourceObject.Description.Stacks)
        {
            if (isWanted(item))
                return true;
        }

        return false;
    }

    /// <summary>Whether the creature may drop a wanted item, however unlikely that is.</summary>
    public static bool CheckCharacter(CharacterModel character, Func<InventoryStackDescription, bool> isWanted, World world)
    {
        if (character is not { IsLootDroppingSuppressed: false, IsDead: false, Stats.DropPower.Amount: not 0 }
            || character.AvatarDescription.Drop?.StackCollection is not { } drops)
            return false;

        foreach (var slot in drops.Slots)
        {
            foreach (var entry in slot.Items)
            {
                if (entry.InventoryStackId.Length > 0 && isWanted(world.References.InventoryStacks[entry.InventoryStackId]))
                    return true;
            }
        }

        return false;
    }

    private static bool Holds(IInventories loot, Func<InventoryStackDescription, bool> isWanted)
    {
        foreach (var cell in loot.Cells)
        {
            if (cell.Stack is { } stack && isWanted(stack.GetDescription()))
                return true;
        }

        return false;
    }
}
