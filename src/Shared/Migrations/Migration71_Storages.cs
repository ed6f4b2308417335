/*
 * Rearranges the player's storages at home in one pass over the buildings, followed by moves
 * between the cells found there. Run first makes eggs stackable, then collects the cells of the
 * pet equipment and unique resource storages and the food store. Merging eggs and moving primary
 * resources empties cells, and the healing items then fill the empty cells of the pet storages.
 * The order of these steps therefore decides how much room there is.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// Eggs can be stacked. Primary resources are stored with the food, and what heals pets with their equipment.
/// </summary>
public sealed class Migration71_Storages : Migration
{
    private const int StackLimit = 20;

    /// <summary>
    /// The order is the priority for free cells: bandages come before herbs, and higher tiers
    /// before lower ones. When space runs out, the later ids stay in the food store.
    /// </summary>
    private static readonly string[] _orderedCellsToMoveTable =
    [
        "mur_consumable_heal_bandage_4",
        "mur_consumable_heal_bandage_3",
        "mur_consumable_heal_bandage_2",
        "mur_consumable_heal_bandage_1",
        "mur_consumable_primary_herb_4",
        "mur_consumable_primary_herb_3",
        "mur_consumable_primary_herb_2",
        "mur_consumable_primary_herb_1",
    ];

    public override void Run(RawNode data)
    {
        // This has to come before MergeEggs, which adds up amounts that an egg may not have had
        // until now.
        ItemWalker.Walk(data, ItemWalker.ForEachItemInCell(LimitEgg));

        var petCells = new List<RawNode>();
        var resourceCells = new List<RawNode>();
        RawNode? food = null;
        var buildings = Locations.Buildings(HomeLocation.Of(data));
        foreach (string key in buildings.Keys)
        {
            var entry = buildings.TryGetNode(key);
            string id = entry.GetString("description_id");
            var storage = Locations.BuildingState(entry);
            if (id.Contains("_murequipment_", StringComparison.Ordinal))
                petCells.AddRange(Cells(storage));
            if (id.Contains("_resourse_unique_", StringComparison.Ordinal))
                resourceCells.AddRange(Cells(storage));
            // A storage that is only being built has no cells yet.
            if (id.Contains("_food_", StringComparison.Ordinal) && storage.ContainsKey("cells"))
                food = storage.GetNode("cells");
        }

        MergeEggs(petCells);
        // Eggs are merged even without a food store, but nothing else can move then, so resources
        // stay in their cells.
        if (food is null)
            return;

        foreach (var cell in resourceCells.Concat(petCells))
            MovePrimaryResource(cell, food);
        if (petCells.Count == 0)
            return;

        foreach (string id in _orderedCellsToMoveTable)
            MoveConsumables(food, id, petCells);
    }

    /// <summary>
    /// Empty cells are returned as well, because MoveConsumables needs them as free places.
    /// </summary>
    private static IEnumerable<RawNode> Cells(RawNode storage) =>
        from inventory in storage.GetNodeList("inventories")
        let cells = inventory.TryGetNode("cells")
        from key in cells.Keys
        select cells.GetNode(key);

    private static string ItemId(RawNode cell) => cell.TryGetNode("stack").GetString("id");

    private static bool IsEgg(string id) => id.StartsWith("mur_egg_", StringComparison.Ordinal);

    private static void LimitEgg(RawNode stack)
    {
        if (!IsEgg(stack.GetString("id")))
            return;

        stack["_t"] = "limited";
        // An egg that has no amount counts as one; an amount already present is kept.
        stack.TryAdd("amount", 1);
    }

    private static void MergeEggs(List<RawNode> cells)
    {
        var open = new Dictionary<string, RawNode>();
        foreach (var cell in cells)
        {
            string id = ItemId(cell);
            if (!IsEgg(id))
                continue;

            var stack = cell.GetNode("stack");
            int amount = stack.GetInt("amount");
            // Just the latest stack of each egg id is open for more. Amounts of 12, 5 and 6 give
            // 17 and 6, since 17 + 6 would exceed 20; a following 3 joins the 6.
            if (open.TryGetValue(id, out var target) && target.GetInt("amount") + amount <= StackLimit)
            {
                target["amount"] = target.GetInt("amount") + amount;
                // Clearing the node, not removing it, keeps the cell in its storage as a free
                // place.
                cell.Clear();
            }
            else
            {
                open[id] = stack;
            }
        }
    }

    private static void MovePrimaryResource(RawNode cell, RawNode food)
    {
        string id = ItemId(cell);
        bool isPrimary = id.Contains("primary_essence", StringComparison.Ordinal)
            || id.Contains("primary_nexus", StringComparison.Ordinal)
            || id.Contains("prime_shard", StringComparison.Ordinal);
        if (!isPrimary)
            return;

        var stored = food.GetOrCreateNode(id);
        // Adds to what the food store already has of this id, with no stack limit applied.
        stored["amount"] = stored.GetInt("amount") + cell.GetNode("stack").GetInt("amount");
        cell.Clear();
    }

    private static void MoveConsumables(RawNode food, string id, List<RawNode> petCells)
    {
        var stored = food.TryGetNode(id);
        int amount = stored.GetInt("amount");
        // Emptiness is checked while the loop runs, so cells filled for an earlier id are passed
        // over for the next one.
        foreach (var cell in petCells.Where(cell => cell.Count == 0))
        {
            if (amount < 1)
                break;

            // An amount of 45 becomes stacks of 20, 20 and 5. With two free cells, the remaining 5
            // are written back to the food store below.
            int moved = Math.Min(amount, StackLimit);
            cell["stack"] = new RawNode { ["_t"] = "limited", ["amount"] = moved, ["id"] = id };
            amount -= moved;
        }

        if (amount > 0)
            stored["amount"] = amount;
        else
            stored.Clear();
    }
}
