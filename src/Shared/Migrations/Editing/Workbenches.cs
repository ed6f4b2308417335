using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>The workbenches at home, before data version 65.</summary>
internal static class Workbenches
{
    /// <summary>Those with a craft queue.</summary>
    /// <param name="isWorkbench">Chooses them by the design of their building.</param>
    public static IEnumerable<RawNode> WithQueue(RawNode data, Func<string, bool> isWorkbench) =>
        HomeLocation.FurnitureItems(data)
            .Where(entry => isWorkbench(entry.GetString("description_id")))
            .Select(entry => Locations.BuildingState(entry).TryGetNode("workbench"))
            .Where(workbench => workbench.ContainsKey("craft_queue"));

    /// <summary>The cells of "input_inventories", "output_inventories" or "stash_inventories": each holds one inventory.</summary>
    public static RawNode Cells(RawNode workbench, string inventories) =>
        workbench.GetNodeList(inventories).FirstOrDefault()?.TryGetNode("cells") ?? [];

    /// <summary>Ends orders at once, the last one first. The cell where the products of an order gather is emptied.</summary>
    /// <param name="getOutputCell">The number of the cell for the products of an order, by the order and its place in the queue.</param>
    /// <param name="onFinished">Takes the order and the products that lie ready: an empty object when there are none.</param>
    public static void FinishOrders(
        RawNode workbench, Func<RawNode, bool> isFinished, Func<RawNode, int, int> getOutputCell, Action<RawNode, RawNode> onFinished)
    {
        var outputCells = Cells(workbench, "output_inventories");
        var queue = workbench.GetArray("craft_queue");
        for (int i = queue.Count - 1; i >= 0; i--)
        {
            var order = queue.GetNode(i);
            if (!isFinished(order))
                continue;

            var cell = outputCells.TryGetNode(getOutputCell(order, i).ToStringLookup());
            onFinished(order, cell.TryGetNode("stack"));
            cell.Clear();
            queue.RemoveAt(i);
        }
    }

    /// <summary>The output cell of an order since data version 42.</summary>
    public static int OutputCellIndex(RawNode order, int place) => order.GetInt("output_cell_index");

    /// <summary>What an order still makes and what it has made.</summary>
    public static int Amount(RawNode order, RawNode products) => order.GetInt("amount") + products.GetInt("amount");
}
