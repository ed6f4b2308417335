/*
 * Builds a warehouse's cells over its saved amounts and passes their changes on through one event.
 * Cells work directly on the saved entries, so storing and taking need no separate write-back.
 * Lookups by item go through a dictionary, while filters and bulk moves walk the list in design
 * order, leftovers last.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Items;

/// <summary>The cells of one warehouse: one for each item of its design, and one for each other item that it still holds.</summary>
public sealed class WarehouseInventory
{
    private readonly Dictionary<InventoryStackDescription, WarehouseCell> _stackCells = [];
    private readonly World _world;

    public WarehouseInventory(WarehouseDescription description, WarehouseBuildingData data, World world)
    {
        _world = world;
        foreach (var cell in description.Cells.Values)
            AddCell(cell.Stack, cell.Size, data.Cells.GetOrCreate(cell.Id));
        foreach ((string id, var saved) in data.Cells)
        {
            if (saved.Amount > 0 && !description.Cells.ContainsKey(id))
                AddCell(world.References.InventoryStacks[id], 0, saved);
        }
    }

    /// <summary>With the cell's old and new amount.</summary>
    public event Action<WarehouseCell, int, int>? CellChanged;

    public List<WarehouseCell> Cells { get; } = [];

    public WarehouseCell? FindCell(InventoryStackDescription stackDescription) => _stackCells.GetValueOrDefault(stackDescription);

    /// <summary>
    /// Appends without clearing, so one list can gather cells from several warehouses.
    /// </summary>
    public void FillCellsForStack(InventoryStackDescription stackDescription, List<WarehouseCell> cells)
    {
        if (FindCell(stackDescription) is { } cell)
            cells.Add(cell);
    }

    public void FillCellsForStack(InventoryStackFilterMultiDescription filter, List<WarehouseCell> cells) =>
        cells.AddRange(Cells.Where(cell => filter.Check(cell.StackDescription)));

    public bool CanStoreAnythingFromPlayer(bool vipCheck) => Cells.Exists(cell =>
        cell.SpaceLeft > 0
        && (!vipCheck || cell.StackDescription.VipPutAll)
        && _world.Player.Character.Inventories.StackAmount(cell.StackDescription.Id) > 0);

    public void StoreAll(bool vipCheck) => Cells.ForEach(cell => cell.StoreAll(_world.Player, vipCheck));

    /// <summary>
    /// Cells earlier in the list get the bag's room first; what does not fit stays in its cell.
    /// </summary>
    public void TakeAll() => Cells.ForEach(cell => cell.TakeAll(_world.Player));

    private void AddCell(InventoryStackDescription item, int size, WarehouseCellData data)
    {
        var cell = new WarehouseCell(item, size, data, _world);
        cell.Changed += (oldAmount, newAmount) => CellChanged?.Invoke(cell, oldAmount, newAmount);
        Cells.Add(cell);
        // Should an item come twice, the first cell stays the one that FindCell returns.
        _stackCells.TryAdd(item, cell);
    }
}
