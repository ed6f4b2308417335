/*
 * Gathers the known workbenches in _left and hands them out to slots, one for each family and
 * tier. A workbench leaves the list when a slot takes it, so it can fill only one. Two passes
 * share the list, the second only for slots that the first left free, and what then remains is
 * taken down.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration59;

/// <summary>
/// Finds one workbench for each product. Those that already make that product, or nothing lower, come first and may keep
/// working; then any that could have made it. The rest are taken down and paid back.
/// </summary>
internal sealed class WorkbenchExchange(RawNode furnitures, CraftQueueCompletion completion, Compensation owed)
{
    private readonly List<Workbench> _left = [];

    public void Run()
    {
        foreach (string key in furnitures.Keys)
        {
            var entry = furnitures.TryGetNode(key);
            string id = entry.GetString("description_id");
            if (WorkbenchFamily.ByOldId.ContainsKey(id))
                _left.Add(new Workbench(key, id, entry, Locations.BuildingState(entry).TryGetNode("workbench")));
        }

        // Tiers run from the highest down to 1, so within a family the higher product chooses
        // first.
        var slots = from family in WorkbenchFamily.All
                    from tier in Enumerable.Range(1, WorkbenchFamily.Tiers).Reverse()
                    select (Family: family, Tier: tier);
        // ToList makes the first pass finish before TakeAny starts. Run lazily, a free slot could
        // grab a workbench that fits a later slot.
        var free = slots.Where(slot => !TakeFitting(slot.Family, slot.Tier)).ToList();
        foreach ((var family, int tier) in free)
            TakeAny(family, tier);
        foreach (var workbench in _left)
            TakeDown(workbench);
    }

    private bool TakeFitting(WorkbenchFamily family, int tier)
    {
        foreach ((string oldId, string newId) in family.CandidatesFor(tier))
        {
            foreach (var workbench in _left.Where(workbench => workbench.OldId == oldId))
            {
                // A workbench with orders for this product alone is renamed and keeps its queue.
                // One whose id stays the same is kept too, but its work is ended. Others wait for
                // another slot or the second pass.
                if (workbench.OnlyRecipe == family.ProductOf(tier))
                    workbench.Entry["description_id"] = newId;
                else if (oldId == newId)
                    completion.CompleteCraftQueue(workbench.Node);
                else
                    continue;

                // Changing the list inside its own loop works only because the method returns at
                // once.
                _left.Remove(workbench);
                return true;
            }
        }

        return false;
    }

    private void TakeAny(WorkbenchFamily family, int tier)
    {
        foreach ((string oldId, string newId) in family.CandidatesFor(tier))
        {
            if (_left.Find(workbench => workbench.OldId == oldId) is not { } workbench)
                continue;

            completion.CompleteCraftQueue(workbench.Node);
            workbench.Entry["description_id"] = newId;
            _left.Remove(workbench);
            return;
        }
    }

    private void TakeDown(Workbench workbench)
    {
        // Comes before the walk: it clears the output cells of the orders, so their products are
        // not paid back twice.
        completion.CompleteCraftQueue(workbench.Node);
        ItemWalker.Walk(workbench.Node, ItemWalker.ForEachItemInCell(owed.StoreCompensateStack));
        (var family, int level) = WorkbenchFamily.ByOldId[workbench.OldId];
        foreach ((string id, int count) in family.BuildingCosts(level))
            owed.Add(id, count);
        furnitures.Remove(workbench.Key);
    }

    /// <summary>
    /// OldId and OnlyRecipe are set on creation, so they outlast a new description_id and a cleared
    /// queue. An empty queue or two different recipes give null.
    /// </summary>
    private sealed record Workbench(string Key, string OldId, RawNode Entry, RawNode Node)
    {
        /// <summary>What all orders of the workbench are for, if that is one thing.</summary>
        public string? OnlyRecipe { get; } =
            Node.GetNodeList("craft_queue").Select(order => order.GetString("recipe_id")).Distinct().ToList() is [var recipe]
                ? recipe
                : null;
    }
}
