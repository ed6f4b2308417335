using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>The free cells of some of the storages at home, in the order in which they are filled.</summary>
internal sealed class StorageCells
{
    private readonly Queue<RawNode> _free = [];

    /// <param name="isStorage">Chooses the storages by their design.</param>
    public StorageCells(RawNode data, Func<string, bool> isStorage)
    {
        foreach (var entry in HomeLocation.FurnitureItems(data))
        {
            if (!isStorage(entry.GetString("description_id")))
                continue;
            foreach (var inventory in Locations.BuildingState(entry).GetNodeList("inventories"))
            {
                foreach (var cell in inventory.TryGetNode("cells").GetNodes().Where(cell => cell.Count == 0))
                    _free.Enqueue(cell);
            }
        }
    }

    /// <summary>Stores an amount of an item; without a free cell it is owed to the player.</summary>
    public void StoreLimited(string id, int amount, Compensation owed)
    {
        if (amount > 0 && !TryStore(Stacks.Limited(id, amount)))
            owed.Add(id, amount);
    }

    /// <summary>Stores a stack with properties of its own; without a free cell it is owed to the player.</summary>
    public void StoreSingle(RawNode stack, Compensation owed)
    {
        if (!TryStore(stack))
            owed.SingleStacks.Add(stack);
    }

    private bool TryStore(RawNode stack)
    {
        if (!_free.TryDequeue(out var cell))
            return false;
        cell["stack"] = stack;
        return true;
    }
}
