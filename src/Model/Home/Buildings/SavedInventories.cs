using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Home;

/// <summary>Opens the inventories that a building keeps in its record.</summary>
internal static class SavedInventories
{
    /// <summary>A record that has none yet gets one of the description.</summary>
    public static IInventories Open(List<InventoryData> saved, InventoryDescription description, World world)
    {
        var inventories = new Inventories(saved, world);
        if (inventories.InventoryParts.Count == 0)
            inventories.AddInventory(null, description);
        return inventories;
    }
}
