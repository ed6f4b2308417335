/*
 * Cuts the inventories of four stone storages and construction sites by ten cells each. Run looks
 * every piece of home furniture up in _storages by its description id and hands the matches to
 * MigrateContainer, which empties the cells beyond the new size. One Compensation gathers the
 * stacks that find no room, and it is added to the save only after the last storage is done.
 */
using Murvel.Shared.Extensions;
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// Shrinks the storages for stone. What lay in the cells that are gone moves into free ones; the rest is owed to the player.
/// </summary>
public sealed class Migration5_StorageReduceInventorySize : Migration
{
    /// <summary>
    /// A construction site has the inventory of the level below it: the site for level 2 goes from
    /// 30 to 20 cells, like the finished level 1.
    /// </summary>
    private static readonly Dictionary<string, (string InventoryId, int OldSize, int Size)> _storages = new()
    {
        ["mur_building_storage_stone_1"] = ("mur_stone_storage", 30, 20),
        ["mur_construction_storage_stone_2"] = ("mur_stone_storage", 30, 20),
        ["mur_building_storage_stone_2"] = ("mur_stone_storage_2", 40, 30),
        ["mur_construction_storage_stone_3"] = ("mur_stone_storage_2", 40, 30),
    };

    public override void Run(RawNode data)
    {
        if (HomeLocation.Furnitures(data).TryGetNode("items").Count == 0)
            return;

        var owed = new Compensation(5) { IsNotified = true, KeepsFlucts = false };
        foreach (var entry in HomeLocation.FurnitureItems(data))
        {
            if (_storages.TryGetValue(entry.GetString("description_id"), out var storage))
                MigrateContainer(Locations.BuildingState(entry), storage.InventoryId, storage.OldSize, storage.Size, owed);
        }

        owed.AddCompensation(data);
    }

    private static void MigrateContainer(RawNode container, string inventoryId, int oldSize, int size, Compensation owed)
    {
        if (container.GetNodeList("inventories").FirstOrDefault() is not { Count: > 0 } inventory)
            return;

        inventory["id"] = inventoryId;
        var cells = inventory.TryGetNode("cells");
        for (int i = size; i < oldSize; i++)
        {
            string key = i.ToStringLookup();
            var cell = cells.TryGetNode(key);
            // The key goes even if the cell is empty, so that no index from the new size up to the
            // old one remains.
            cells.Remove(key);
            if (cell.Count == 0)
                continue;

            // Searched anew for each stack, because a place filled in an earlier round is no
            // longer free. The lowest free index wins.
            string? free = Enumerable.Range(0, size).Select(place => place.ToStringLookup())
                .FirstOrDefault(place => cells.TryGetNode(place).Count == 0);
            // A free place takes the whole cell; otherwise only the stack inside it is owed.
            if (free is not null)
                cells[free] = cell;
            else
                owed.StoreCompensateStack(cell.TryGetNode("stack"));
        }
    }
}
