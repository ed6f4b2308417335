namespace Murvel.Worlds;

public sealed partial class TestWorld
{
    public InventoryStackDescription Item(string id) => References.InventoryStacks[id];

    /// <summary>A stack that lies nowhere yet.</summary>
    public IInventoryStack NewStack(string id, int amount = 1) => Item(id).CreateStack(World, amount);

    public DurabilityInventoryStack NewWorn(string id) => (DurabilityInventoryStack)NewStack(id);

    /// <summary>Inventories of no owner that are saved under a key; the same key gives them back after a reload.</summary>
    public IInventories Chest(string key = "chest", string layout = "mur_inventory_loot_5") =>
        World.PersistentInventories.GetOrCreateInventories(key, References.Inventories[layout]);
}
