using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Items;

namespace Murvel.Client.Home;

/// <summary>Lets only what a repair or recycle workbench can work on into its cell, and nothing in or out from afar.</summary>
public sealed class ItemWorkbenchDragDropHandler(GameManager manager, ItemWorkbench model, bool isEnabled)
    : InventoryDragDropHandler(manager, model.InputInventories, useDoubleClick: true)
{
    protected override bool CanDrop(Slot from, Slot to) => base.CanDrop(from, to) && (
        to.Cell == model.InputCell ? isEnabled && model.CanDrop(from.Cell.Stack, to.Cell)
        : from.Cell != model.InputCell || (isEnabled && (to.Cell.IsEmpty() || model.CanDrop(to.Cell.Stack, from.Cell))));

    protected override void OnDoubleClick(IInventoryCell cell)
    {
        if (isEnabled && (cell == model.InputCell || (model.InputCell.IsEmpty() && model.CanDrop(cell.Stack, model.InputCell))))
            base.OnDoubleClick(cell);
    }
}
