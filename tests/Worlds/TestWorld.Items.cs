using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;

namespace Murvel.Worlds;

public sealed partial class TestWorld
{
    public IInventories Bag => Player.Character.Inventories;

    /// <summary>A new player without the items that the game starts with.</summary>
    public static TestWorld EmptyHanded(string? design = null, int seed = 1)
    {
        var test = new TestWorld(design, seed);
        test.Player.Character.Equip.ClearCells();
        test.Bag.ClearCells();
        test.Player.ShopInbox.Items.ToList().ForEach(test.Player.ShopInbox.RemoveItem);
        return test;
    }

    /// <summary>Puts items into the player's bag, which must have room for them.</summary>
    public void Give(string id, int amount = 1)
    {
        if (!Item(id).CreateStacks(World, amount).TrueForAll(Bag.Add))
            throw new InvalidOperationException($"The bag has no room for {amount} of {id}.");
    }

    /// <summary>Puts a new item on, in the place of whatever was worn there.</summary>
    /// <returns>The stack in the cell.</returns>
    public IInventoryStack Wear(string id, int amount = 1)
    {
        var cell = Player.Character.Equip.Cells.First(cell => cell.Check(Item(id)));
        cell.Remove();
        cell.Add(NewStack(id, amount));
        return cell.Stack!;
    }

    /// <summary>Builds chests and warehouses at home, and fills every cell of them with the game's materials in turn.</summary>
    public void FillStorage(int chests, int warehouses)
    {
        var materials = References.InventoryStacks.Values.Where(item => item.Tags.Contains("material")).ToList();
        var cells = Enumerable.Range(0, chests)
            .SelectMany(_ => Place<ContainerBuildingModel>("mur_building_storage_chest_4").Inventories.Cells);
        foreach (var (index, cell) in cells.Index())
            cell.Add(materials[index % materials.Count].CreateStack(World, 50));

        string[] kinds = ["wood", "stone", "cloth", "scrap", "food"];
        for (int i = 0; i < warehouses; i++)
        {
            var warehouse = Place<WarehouseBuildingModel>($"mur_building_storage_{kinds[i % kinds.Length]}_3");
            foreach (var cell in warehouse.WarehouseInventory.Cells)
                cell.StoreStack(cell.StackDescription.CreateStack(World, 50));
        }
    }

    public InventoryStackDescription Item(string id) => References.InventoryStacks[id];

    /// <summary>A stack that lies nowhere yet.</summary>
    public IInventoryStack NewStack(string id, int amount = 1) => Item(id).CreateStack(World, amount);

    public DurabilityInventoryStack NewWorn(string id) => (DurabilityInventoryStack)NewStack(id);

    /// <summary>Inventories of no owner that are saved under a key; the same key gives them back after a reload.</summary>
    public IInventories Chest(string key = "chest", string layout = "mur_inventory_loot_5") =>
        World.PersistentInventories.GetOrCreateInventories(key, References.Inventories[layout]);
}
