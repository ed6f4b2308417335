namespace Murvel.Model.Objectives.Crafting;

/// <summary>Tells where items can be had.</summary>
public static class ResourceTrackingHelper
{
    /// <summary>Whether the object holds a wanted item and the player has the tool for it.</summary>
    public static bool CheckResourceObject(ResourceObjectModel resourceObject, Func<InventoryStackDescription, bool> isWanted,
        World world) =>
        GetItems(resourceObject).Any(isWanted) && resourceObject.CheckTool(world.Player.Character);

    /// <summary>What is left in the object: its loot if it holds any of its own, else what its kind yields.</summary>
    public static IEnumerable<InventoryStackDescription> GetItems(ResourceObjectModel resourceObject) =>
        resourceObject.Amount <= 0 ? []
        : resourceObject.Loot is { } loot ? loot.GetAllStacks().Select(stack => stack.GetDescription())
        : resourceObject.Description.Stacks.Select(yield => yield.Stack);

    /// <summary>Whether the creature may drop a wanted item, however unlikely that is.</summary>
    public static bool CheckCharacter(CharacterModel character, Func<InventoryStackDescription, bool> isWanted, World world) =>
        !character.IsLootDroppingSuppressed && !character.IsDead && character.Stats.DropPower is { Amount: not 0 }
        && character.AvatarDescription.Drop?.StackCollection is { } drops
        && drops.Slots.SelectMany(slot => slot.Items)
            .Any(entry => entry.InventoryStackId.Length > 0 && isWanted(world.References.InventoryStacks[entry.InventoryStackId]));
}
