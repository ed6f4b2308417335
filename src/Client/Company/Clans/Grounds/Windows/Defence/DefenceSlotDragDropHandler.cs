using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Model.Items;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Beside a post, stacks move one way only: from the backpack to its defender.</summary>
public sealed class DefenceSlotDragDropHandler(GameManager manager, DefenceSlotEquipHelper equipHelper, Rect rotator)
    : InventoryDragDropHandler(manager, equipHelper.DefenceSlot.EquipInventories, useDoubleClick: true)
{
    protected override bool CheckDragAllowed(IInventoryCell cell) => !equipHelper.DefenceSlot.EquipInventories.Cells.Contains(cell);

    /// <summary>The fuel cell hears of meals by itself.</summary>
    protected override void OnDoubleClick(IInventoryCell cell)
    {
        if (cell.Stack is { } stack && equipHelper.FindProperCell(stack) is { } target)
            equipHelper.ProcessDrop(cell, target);
    }

    protected override void OnDrop(IInventoryCell cellTo) => equipHelper.ProcessDrop(ViewModel.Dragged, cellTo);

    /// <summary>A stack that is let go over the defender is given to them; not one whose drag ends because the window closes.</summary>
    protected override void OnDragEnd(IInventoryCell cell)
    {
        base.OnDragEnd(cell);
        if (FindSlot(cell) is not null && rotator.ScreenArea().Contains(Manager.Stage.Input.MousePosition))
            OnDoubleClick(cell);
    }
}
