/*
 * Rewrites the listed material storages among the home furniture as warehouses. Convert replaces
 * the inventories of a storage with cells keyed by item id, and Store adds each stack to the
 * amount in its cell. Stacks with durability go to a Compensation shared by all storages, which is
 * added to the save at the end if it holds anything.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// Turns the storages for materials into warehouses, which keep one amount of each item instead of stacks in cells. Items
/// that wear down have no amount: they are owed to the player.
/// </summary>
public sealed class Migration35_Warehouses : Migration
{
    private static readonly string[] _materials = ["cloth", "food", "scrap", "stone", "wood"];

    /// <summary>
    /// Five ids for each of the five materials make 25. Level 1 has no construction id.
    /// </summary>
    private static readonly HashSet<string> _storageToWarehouse = [.. _materials.SelectMany(material => (string[])
    [
        $"mur_building_storage_{material}_1",
        $"mur_construction_storage_{material}_2",
        $"mur_building_storage_{material}_2",
        $"mur_construction_storage_{material}_3",
        $"mur_building_storage_{material}_3",
    ])];

    public override void Run(RawNode data)
    {
        var owed = new Compensation(35);
        foreach (var entry in HomeLocation.FurnitureItems(data))
        {
            if (!_storageToWarehouse.Contains(entry.GetString("description_id")))
                continue;

            var item = entry.TryGetNode("item");
            // Only items with preserved building data get this type; the building state is
            // converted either way.
            if (item.ContainsKey("preserved_building_data"))
                item["preserved_building_type"] = "warehouse";
            Convert(Locations.BuildingState(entry), owed);
        }

        if (!owed.IsEmpty)
            owed.AddCompensation(data);
    }

    private static void Convert(RawNode storage, Compensation owed)
    {
        storage["_t"] = "warehouse";
        // The inventories have to be read before their key is removed, since the loop below still
        // needs their stacks.
        var inventories = storage.GetNodeList("inventories");
        storage.Remove("inventories");
        var warehouseCells = new RawNode();
        storage.Add("cells", warehouseCells);
        foreach (var inventory in inventories)
        {
            foreach (var cell in inventory.TryGetNode("cells").GetNodes().Where(cell => cell.Count > 0))
            {
                var stack = cell.TryGetNode("stack");
                if (stack.GetString("_t") == "durability")
                    owed.SingleStacks.Add(stack);
                else
                    Store(stack, warehouseCells);
            }
        }
    }

    /// <summary>
    /// Merges stacks of the same item: TryAdd keeps a cell that is already there, so stacks of 40
    /// and 25 end as one amount of 65.
    /// </summary>
    private static void Store(RawNode stack, RawNode warehouseCells)
    {
        string id = stack.GetString("id");
        warehouseCells.TryAdd(id, new RawNode());
        var cell = warehouseCells.GetNode(id);
        cell["amount"] = cell.GetInt("amount") + stack.GetInt("amount");
    }
}
