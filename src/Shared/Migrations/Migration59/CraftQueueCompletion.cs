using Murvel.Shared.Extensions;
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration59;

/// <summary>
/// Ends the work of workbenches at once. The products, those that wait in the workbench included, go to a warehouse at
/// home that has a cell for them; what no warehouse takes is owed to the player.
/// </summary>
internal sealed class CraftQueueCompletion
{
    private readonly Dictionary<string, RawNode> _warehouseCells = [];
    private readonly Compensation _owed;

    public CraftQueueCompletion(RawNode home, Compensation owed)
    {
        _owed = owed;
        ItemWalker.Walk(home, new Visitor(["cells"], node =>
        {
            if (node.GetString("_t") != "warehouse")
                return false;
            var cells = node.GetNode("cells");
            foreach (string id in cells.Keys)
                _warehouseCells[id] = cells.GetNode(id);
            return true;
        }));
    }

    public void CompleteCraftQueue(RawNode workbench)
    {
        workbench.Remove("auto_repeat");
        if (!workbench.ContainsKey("craft_queue"))
            return;

        var outputCells = workbench.ContainsKey("output_inventories")
            ? workbench.GetNodeList("output_inventories").FirstOrDefault()?.TryGetNode("cells")
            : null;
        var queue = workbench.GetArray("craft_queue");
        for (int i = queue.Count - 1; i >= 0; i--)
            Complete(queue.GetNode(i), outputCells);
        queue.Clear();
    }

    private void Complete(RawNode order, RawNode? outputCells)
    {
        int amount = order.GetInt("amount");
        var cell = outputCells?.TryGetNode(order.GetInt("output_cell_index").ToStringLookup());
        if (cell is not null)
        {
            amount += cell.TryGetNode("stack")?.GetInt("amount") ?? 0;
            // Orders can share a cell: it counts once.
            cell.Clear();
        }

        if (amount < 1)
            return;

        string product = order.GetString("recipe_id");
        if (_warehouseCells.TryGetValue(product, out var warehouseCell))
            warehouseCell["amount"] = warehouseCell.GetInt("amount") + amount;
        else
            _owed.Add(product, amount);
    }
}
