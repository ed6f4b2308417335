namespace Murvel.Model.Items;

public delegate void InventoryHandler(IInventory inventory);

/// <summary>An ordered list of cells: one part of an owner's inventories.</summary>
public interface IInventory
{
    event InventoryHandler? Changed;
    event Action<IInventory, IInventoryCell, IInventoryStack>? InventoryCellStackAdded;
    event Action<IInventory, IInventoryCell, IInventoryStack>? InventoryCellStackRemoved;

    string Id { get; }
    InventoryDescription Description { get; }
    List<IInventoryCell> Cells { get; }

    bool IsEmpty();
}
