/*
 * Walks the home furniture and reshapes the inventories of each workbench that has one of three
 * keys. ChangeInventories handles each key on its own and uses Rename to give the inventory its
 * new id. Items from removed input cells gather in one Compensation, which is added to the save
 * after the walk if it isn't empty.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// Gives workbenches other inventories: a repair workbench takes one item at a time but keeps more of them, augmentations
/// begin anew. What lay in cells that are gone is owed to the player; items that waited for repair are repaired.
/// </summary>
public sealed class Migration39_CraftQueuesBack : Migration
{
    private static readonly string[] _removedInputCells = ["1", "2", "3", "4"];
    private static readonly string[] _newStashCells = ["5", "6", "7", "8", "9"];

    public override void Run(RawNode data)
    {
        var owed = new Compensation(39);
        ItemWalker.Walk(HomeLocation.Furnitures(data), new Visitor(
            ["input_inventories", "stash_inventories", "augmentation_inventories"], workbench => ChangeInventories(workbench, owed)));
        if (!owed.IsEmpty)
            owed.AddCompensation(data);
    }

    /// <summary>
    /// Returns true only for a workbench with augmentation inventories; changes to the input or
    /// stash alone return false.
    /// </summary>
    private static bool ChangeInventories(RawNode workbench, Compensation owed)
    {
        if (workbench.ContainsKey("input_inventories"))
        {
            var cells = Rename(workbench, "input_inventories", "murvel_repair_workbench_input").TryGetNode("cells");
            foreach (string key in _removedInputCells)
            {
                // The stack must be saved before its cell is removed below. A cell without one
                // adds nothing to what is owed.
                if (cells.TryGetNode(key).TryGetValue("stack", out object? stack) && stack is RawNode item)
                {
                    item["durability"] = 1.0;
                    owed.SingleStacks.Add(item);
                }

                cells.Remove(key);
            }
        }

        if (workbench.ContainsKey("stash_inventories"))
        {
            var cells = Rename(workbench, "stash_inventories", "murvel_repair_workbench_stash").TryGetNode("cells");
            // TryAdd leaves a cell that already exists as it is, with its contents.
            foreach (string key in _newStashCells)
                cells.TryAdd(key, new RawNode());
        }

        if (!workbench.ContainsKey("augmentation_inventories"))
            return false;

        // Drops all the cells at once, and nothing from them is added to what is owed.
        Rename(workbench, "augmentation_inventories", "murvel_workbench_augmentations").Remove("cells");
        return true;
    }

    /// <summary>
    /// Changes only the first inventory in the array and returns it, so the callers check first
    /// that the key exists.
    /// </summary>
    private static RawNode Rename(RawNode workbench, string key, string inventoryId)
    {
        var inventory = workbench.GetArray(key).GetNode(0);
        inventory["id"] = inventoryId;
        return inventory;
    }
}
