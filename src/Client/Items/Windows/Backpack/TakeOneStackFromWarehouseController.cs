using Murvel.Client.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>Takes from the selected counter of a warehouse into the backpack: one item, or as many as make a stack.</summary>
public sealed class TakeOneStackFromWarehouseController(GameManager manager, bool oneItem)
{
    private IInventories Own => manager.RunningPlayer.Character.Inventories;

    private WarehouseCell? Selected => manager.UiManager.WarehouseViewModel.Selected is { Amount: > 0 } counter ? counter : null;

    /// <summary>The term that tells why nothing can be taken; null if it can.</summary>
    public string? GetRefusal() => Selected is not { } counter ? "ui_warehouse_blocked_nothing"
        : GotFreeSpaceToTakeOneItem(counter) ? null
        : StackButtonController.NoRoom;

    public void TakeOneStack()
    {
        if (Selected is { } counter)
            counter.TakeAmount(oneItem ? 1 : counter.StackDescription.MaxAmount, Own);
    }

    private bool GotFreeSpaceToTakeOneItem(WarehouseCell counter) => Own.StackAmountFreeSpace(counter.StackDescription) > 0;
}
