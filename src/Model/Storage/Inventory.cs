/*
 * Builds one cell for each cell of the description, bound to its saved record by cell id. Changes
 * in a cell reach listeners of the inventory through three relayed events, which add the inventory
 * as the sender. Listeners therefore need not subscribe to single cells.
 */
namespace Murvel.Model.Storage;

/// <summary>The cells of a layout over their saved records. Records of cells that the layout lacks are left as they are.</summary>
public sealed class Inventory : IInventory
{
    public Inventory(CharacterModel? character, InventoryDescription description, InventoryData data, World world)
    {
        Description = description;
        data.Id = description.Id;
        Cells = new List<IInventoryCell>(description.Cells.Count);
        // GetOrCreate gives a cell that is new in the layout a record of its own, so older saves
        // still load.
        foreach (var cell in description.Cells.Values)
            AddCell(InventoryCellFactory.CreateCell(character, cell, data.Cells.GetOrCreate(cell.Id), world));
    }

    public event InventoryHandler? Changed;
    public event Action<IInventory, IInventoryCell, IInventoryStack>? InventoryCellStackAdded;
    public event Action<IInventory, IInventoryCell, IInventoryStack>? InventoryCellStackRemoved;

    public string Id => Description.Id;
    public InventoryDescription Description { get; }
    public List<IInventoryCell> Cells { get; }

    /// <summary>
    /// Also true for a layout without cells.
    /// </summary>
    public bool IsEmpty() => Cells.TrueForAll(cell => cell.IsEmpty());

    private void AddCell(IInventoryCell cell)
    {
        Cells.Add(cell);
        cell.Changed += OnCellChanged;
        cell.StackAdded += OnCellStackAdded;
        cell.StackRemoved += OnCellStackRemoved;
    }

    private void OnCellChanged(IInventoryCell cell) => Changed?.Invoke(this);

    private void OnCellStackAdded(IInventoryCell cell, IInventoryStack stack) => InventoryCellStackAdded?.Invoke(this, cell, stack);

    private void OnCellStackRemoved(IInventoryCell cell, IInventoryStack stack) => InventoryCellStackRemoved?.Invoke(this, cell, stack);
}
