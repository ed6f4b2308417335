/*
 * Builds one cell for each cell of a layout, each over its own saved record, and gathers the
 * events of those cells into events of the whole part. Cells report to the three private handlers,
 * which add this inventory as an argument and pass the event on to the owner. The set of cells is
 * built once, in the constructor, and follows the order of the layout.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Items;

/// <summary>The cells of a layout over their saved records. Records of cells that the layout lacks are left as they are.</summary>
public sealed class Inventory : IInventory
{
    public Inventory(CharacterModel? character, InventoryDescription description, InventoryData data, World world)
    {
        Description = description;
        // A record made by AddInventory starts without a layout id, and loading uses this id to
        // find the layout again.
        data.Id = description.Id;
        Cells = new List<IInventoryCell>(description.Cells.Count);
        data.Cells.EnsureCapacity(description.Cells.Count);

        // All cells share their listeners: a world has tens of thousands of cells.
        var (onChanged, onAdded, onRemoved) =
            ((InventoryCellHandler)OnCellChanged, (InventoryCellAddStackHandler)OnCellStackAdded, (InventoryCellRemoveStackHandler)OnCellStackRemoved);
        foreach (var layout in description.Cells.Values)
        {
            // Takes the saved record under the layout's cell id, or adds a new one if there is
            // none, so a layout that gains cells still works with older data.
            var cell = InventoryCellFactory.CreateCell(character, layout, data.Cells.GetOrCreate(layout.Id), world);
            cell.Changed += onChanged;
            cell.StackAdded += onAdded;
            cell.StackRemoved += onRemoved;
            Cells.Add(cell);
        }
    }

    public event InventoryHandler? Changed;
    public event Action<IInventory, IInventoryCell, IInventoryStack>? InventoryCellStackAdded;
    public event Action<IInventory, IInventoryCell, IInventoryStack>? InventoryCellStackRemoved;

    public string Id => Description.Id;
    public InventoryDescription Description { get; }
    /// <summary>
    /// In layout order, which KeepPlaces relies on when it pairs the cells of two backpacks.
    /// </summary>
    public List<IInventoryCell> Cells { get; }

    /// <summary>
    /// True for a layout without cells. A broken cell that still holds a stack makes it false,
    /// which FreeUpBackpack needs to notice leftovers.
    /// </summary>
    public bool IsEmpty() => Cells.TrueForAll(cell => cell.IsEmpty());

    /// <summary>
    /// Does not say which cell changed; a listener that needs the cell has to use the two stack
    /// events.
    /// </summary>
    private void OnCellChanged(IInventoryCell cell) => Changed?.Invoke(this);

    private void OnCellStackAdded(IInventoryCell cell, IInventoryStack stack) => InventoryCellStackAdded?.Invoke(this, cell, stack);

    private void OnCellStackRemoved(IInventoryCell cell, IInventoryStack stack) => InventoryCellStackRemoved?.Invoke(this, cell, stack);
}
