using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

/// <summary>Inventories that belong to no location object, and are saved with the player.</summary>
public sealed class PersistentInventories(PersistentInventoriesData data, World world)
{
    public IInventories Inventories { get; } = new Inventories(data.Inventories, world);
}
