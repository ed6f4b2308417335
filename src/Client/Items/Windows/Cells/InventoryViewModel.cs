using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>The hub of all item cells on the screen.</summary>
public sealed class InventoryViewModel : CellViewModel<IInventoryCell>
{
    /// <summary>The view of each cell that is shown. Views enter and leave by themselves.</summary>
    public Dictionary<IInventoryCell, InventoryCellController> Slots { get; } = [];

    /// <summary>Null unless a cell with a stack is selected.</summary>
    public InventoryCellController? SelectedSlot => Selected is { Stack: not null } cell ? Slots.GetValueOrDefault(cell) : null;
}
