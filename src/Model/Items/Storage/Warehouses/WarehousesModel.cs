/*
 * Pools the cells of every listed warehouse into one index by item, so that callers can count,
 * add, take and move items without knowing which building holds them. Rebuild derives that index
 * and both workbench tables from the location's buildings, once at construction and again whenever
 * a building is added or removed. The query and transfer methods look cells up through CellsOf and
 * walk them in warehouse order. Nothing here stores amounts: they are read from the cells on each
 * call, so only a change of buildings calls for a rebuild.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Items;

/// <summary>All warehouses of a location as one, and which warehouse and container serve each workbench.</summary>
public sealed class WarehousesModel
{
    private readonly LocationBuildings _buildings;
    private readonly World _world;
    private readonly List<WarehouseBuildingModel> _warehouses = [];
    /// <summary>
    /// Lists keep warehouse order, then cell order, which decides the cells that are filled and
    /// emptied first.
    /// </summary>
    private readonly Dictionary<InventoryStackDescription, List<WarehouseCell>> _cells = [];
    /// <summary>
    /// Shared answer of CellsOf for an item without cells; it must stay empty, so callers may only
    /// read the list they get.
    /// </summary>
    private readonly List<WarehouseCell> _noCells = [];
    private readonly Dictionary<BuildingModel, WarehouseBuildingModel?> _workbenchToWarehouse = [];
    private readonly Dictionary<BuildingModel, ContainerBuildingModel?> _workbenchToContainer = [];

    public WarehousesModel(LocationBuildings buildings, World world)
    {
        _buildings = buildings;
        _world = world;
        // An added building needs no exclusion, whereas the removed one is passed on so that
        // Rebuild can leave it out.
        buildings.Added += _ => Rebuild(removed: null);
        buildings.Removed += Rebuild;
        Rebuild(removed: null);
    }

    /// <summary>
    /// Raised for changes inside cells only; Rebuild does not raise it.
    /// </summary>
    public event Action? CellChanged;

    public int GetAmount(InventoryStackDescription stackDescription)
    {
        int sum = 0;
        foreach (var cell in CellsOf(stackDescription))
            sum += cell.Amount;
        return sum;
    }

    public int GetAmount(InventoryStackFilterMultiDescription filter)
    {
        int sum = 0;
        // Each item is a key once, however many cells hold it, so no cell is counted twice.
        foreach (var (item, _) in _cells)
            sum += filter.Check(item) ? GetAmount(item) : 0;
        return sum;
    }

    public int GetFreeSpace(InventoryStackDescription stackDescription)
    {
        int sum = 0;
        foreach (var cell in CellsOf(stackDescription))
            sum += cell.SpaceLeft;
        return sum;
    }

    /// <summary>Stores what fits; the stack keeps the rest.</summary>
    /// <returns>Whether that emptied it.</returns>
    public bool AddStack(IInventoryStack stack) => CellsOf(stack.GetDescription()).Exists(cell => cell.StoreStack(stack));

    /// <summary>Adds what fits of an amount.</summary>
    /// <returns>Whether all of it did.</returns>
    public bool IncrementCraftStack(InventoryStackDescription stackDescription, int amount)
    {
        foreach (var cell in CellsOf(stackDescription))
        {
            // The cell lowers amount by reference, so the next one gets only the rest. The
            // caller's own number is unchanged, and false doesn't say how much was left over.
            if (cell.IncrementCraftStack(ref amount))
                return true;
        }

        return false;
    }

    /// <returns>What is left unpaid.</returns>
    public int RemoveAmount(InventoryStackDescription stackDescription, int amount)
    {
        foreach (var cell in CellsOf(stackDescription))
        {
            // Each cell returns what it really gave. Removing 30 from cells that hold 20 and 50
            // takes 20, then 10, and returns 0; with only the first cell it returns 10.
            if (amount > 0)
                amount -= cell.DepleatAmount(amount);
        }

        return amount;
    }

    /// <returns>What is left unmoved.</returns>
    public int MoveAmount(InventoryStackDescription stackDescription, int amount, IInventories stashInventories)
    {
        foreach (var cell in CellsOf(stackDescription))
        {
            if (amount > 0)
                amount -= cell.TakeAmount(amount, stashInventories);
        }

        return amount;
    }

    /// <returns>How many there were.</returns>
    public int RemoveAll(InventoryStackDescription stackDescription)
    {
        // Must be counted before the cells are emptied, or the result would be 0.
        int amount = GetAmount(stackDescription);
        CellsOf(stackDescription).ForEach(cell => cell.RemoveAll());
        return amount;
    }

    public bool CanStoreAnythingToWarehouses(bool vipCheck) =>
        _warehouses.Exists(warehouse => warehouse.WarehouseInventory.CanStoreAnythingFromPlayer(vipCheck));

    public void StoreAllToWarehouses(bool vipCheck) => _warehouses.ForEach(warehouse => warehouse.WarehouseInventory.StoreAll(vipCheck));

    public WarehouseBuildingModel? GetWarehouseForWorkbench(BuildingModel building) => _workbenchToWarehouse.GetValueOrDefault(building);

    public ContainerBuildingModel? GetContainerForWorkbench(BuildingModel building) => _workbenchToContainer.GetValueOrDefault(building);

    /// <summary>The first warehouse with a cell for anything that the workbench makes.</summary>
    public WarehouseBuildingModel? FindWarehouseForWorkbench(WorkbenchBuildingModel? workbench)
    {
        if (workbench is null || !_world.References.Workbenches.TryGetValue(workbench.Description.Workbench, out var description))
            return null;

        var products = ProductsOf(description);
        // Warehouse order decides, not recipe order: one matching product is enough.
        return _warehouses.Find(warehouse => products.Exists(item => warehouse.WarehouseInventory.FindCell(item) is not null));
    }

    /// <param name="amount">How many a drop would move: one stack at most.</param>
    public bool CheckDropFromWarehouseToInventoryCell(WarehouseCell warehouseCellFrom, IInventoryCell cellTo, out int amount)
    {
        var item = warehouseCellFrom.StackDescription;
        // Set before the checks, so it holds a value even when the result is false.
        amount = Math.Min(warehouseCellFrom.Amount, item.MaxAmount);
        if (cellTo.IsBroken || !cellTo.Check(item))
            return false;
        if (cellTo.Stack is not { } stack)
            return true;
        if (stack.Id != item.Id || stack.Room() <= 0)
            return false;

        // With 250 in the warehouse, a stack limit of 100 and room for 30 in the target, amount
        // goes from 100 to 30.
        amount = Math.Min(amount, stack.Room());
        return true;
    }

    private List<WarehouseCell> CellsOf(InventoryStackDescription item) => _cells.GetValueOrDefault(item) ?? _noCells;

    /// <summary>
    /// Recipes whose result is not a known inventory item yield null, which OfType drops.
    /// </summary>
    private List<InventoryStackDescription> ProductsOf(WorkbenchDescription workbench) => workbench.Recipes
        .Select(recipe => _world.References.InventoryStacks.GetValueOrDefault(recipe.ResultId))
        .OfType<InventoryStackDescription>()
        .ToList();

    /// <param name="removed">A building that is being replaced is still listed while its removal is announced.</param>
    private void Rebuild(BuildingModel? removed)
    {
        // Handlers come off while the list still holds the old warehouses; otherwise those that
        // stay would be subscribed twice and report each change twice.
        _warehouses.ForEach(warehouse => warehouse.WarehouseInventory.CellChanged -= OnCellChanged);
        _warehouses.Clear();
        _warehouses.AddRange(Present<WarehouseBuildingModel>(removed));
        _warehouses.ForEach(warehouse => warehouse.WarehouseInventory.CellChanged += OnCellChanged);

        _cells.Clear();
        foreach (var cell in _warehouses.SelectMany(warehouse => warehouse.WarehouseInventory.Cells))
            _cells.GetOrCreate(cell.StackDescription).Add(cell);

        // Tags are collected once per container here, not again for each workbench.
        var containers = Present<ContainerBuildingModel>(removed)
            .Where(container => container.Description.ContainerType.HasFlag(ContainerType.WorkbenchOutput))
            .Select(container => (Building: container, Tags: container.Inventories.BuilderPutAllHelperGetTagsFromInventories()))
            .ToList();
        _workbenchToWarehouse.Clear();
        _workbenchToContainer.Clear();
        foreach (var workbench in Present<WorkbenchBuildingModel>(removed))
        {
            var products = ProductsOf(workbench.Workbench.Description);
            // Searches _warehouses, which therefore has to be refilled before this loop.
            _workbenchToWarehouse[workbench] = FindWarehouseForWorkbench(workbench);
            // Without a match Find returns a default tuple, whose Building is null, so the
            // workbench is stored with no container.
            _workbenchToContainer[workbench] =
                containers.Find(container => products.Exists(item => item.Tags.Overlaps(container.Tags))).Building;
        }
    }

    private IEnumerable<T> Present<T>(BuildingModel? removed)
        where T : BuildingModel => _buildings.Get<T>().Where(building => building != removed);

    private void OnCellChanged(WarehouseCell cell, int oldAmount, int newAmount) => CellChanged?.Invoke();
}
