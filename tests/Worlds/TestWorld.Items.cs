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

    public InventoryStackDescription Item(string id) => References.InventoryStacks[id];

    /// <summary>A stack that lies nowhere yet.</summary>
    public IInventoryStack NewStack(string id, int amount = 1) => Item(id).CreateStack(World, amount);

    public DurabilityInventoryStack NewWorn(string id) => (DurabilityInventoryStack)NewStack(id);

    /// <summary>Inventories of no owner that are saved under a key; the same key gives them back after a reload.</summary>
    public IInventories Chest(string key = "chest", string layout = "mur_inventory_loot_5") =>
        World.PersistentInventories.GetOrCreateInventories(key, References.Inventories[layout]);
}
