namespace Murvel.Model.Storage;

/// <summary>Inventories that belong to no location object, and are saved with the player.</summary>
public sealed class PersistentInventories(PersistentInventoriesData data, World world)
{
    public IInventories Inventories { get; } = new Inventories(data.Inventories, world);
}
