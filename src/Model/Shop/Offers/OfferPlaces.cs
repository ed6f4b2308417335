/*
 * Gathers the inventories and counts that offers look through: what the character carries and
 * wears, what is at home, what is stored and how much room is left. AtHome builds on InBuildings,
 * which also serves for other locations and workbench classes. No state is kept; each call reads
 * the world it is given.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Model.Shop;

/// <summary>Where offers look for the player's items.</summary>
internal static class OfferPlaces
{
    public static IInventories[] OnPlayer(World world) => [world.Player.Character.Inventories, world.Player.Character.Equip];

    /// <summary>
    /// The transport is included even without a home location. The list is filled at the call,
    /// although InBuildings alone is lazy, so buildings, dead characters or loot that appear later
    /// aren't in it.
    /// </summary>
    public static IEnumerable<IInventories> AtHome(World world) => world.GlobalMap.GetHomeLocation() is { } home
        ?
        [
            world.Player.Transport.Inventories,
            .. InBuildings<ItemWorkbench>(home),
            .. home.Characters.GetValues().Where(character => character.IsDead).Select(character => character.Inventories),
            .. home.LootObjects.GetValues().Select(loot => loot.Inventories),
        ]
        : [world.Player.Transport.Inventories];

    /// <summary>The containers, and what lies ready in workbenches of one class.</summary>
    public static IEnumerable<IInventories> InBuildings<T>(LocationModel location) where T : ItemWorkbench => location.Buildings.Values
        .Select(building =>
            (building as ContainerBuildingModel)?.Inventories ?? ((building as WorkbenchBuildingModel)?.Workbench as T)?.InputInventories)
        .OfType<IInventories>();

    /// <summary>In the home's storage and in the inbox.</summary>
    public static int CountStored(string stackId, World world) =>
        (world.GlobalMap.HomeBuilder?.StorageInventories.StackAmount(stackId) ?? 0) + world.Player.ShopInbox.GetStackAmount(stackId);

    /// <summary>
    /// Leaves out equipment and transport. An empty cell that is broken gives no room: of 10 cells
    /// with 6 filled and 1 of the empty ones broken, 3 are free.
    /// </summary>
    public static int CountFreeCells(World world) =>
        world.Player.Character.Inventories.InventoryParts.SelectMany(part => part.Cells).Count(cell => cell.IsEmpty() && !cell.IsBroken);
}
