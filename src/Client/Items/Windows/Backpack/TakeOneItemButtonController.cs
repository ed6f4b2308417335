/*
 * Routes one button to one of two takers: the warehouse's while a warehouse dialog is the
 * fullscreen one, the inventory's otherwise. Refusal and action test the same dialog, so the
 * reason shown and the move made agree. The inventory taker remembers the cell it fills, and that
 * memory is dropped when the selection changes or the button is disabled.
 */
namespace Murvel.Client.Items;

/// <summary>Moves one item of the selected stack into the backpack; beside a warehouse, one of the selected counter.</summary>
public sealed class TakeOneItemButtonController : StackButtonController
{
    /// <summary>
    /// Kept as a plain field so that forgetting the target doesn't create a taker that was not
    /// needed yet.
    /// </summary>
    private TakeOneStackFromInventoryController? _fromInventory;

    private TakeOneStackFromInventoryController FromInventory => _fromInventory ??= new(Manager);

    private TakeOneStackFromWarehouseController FromWarehouse => field ??= new(Manager, oneItem: true);

    private bool IsAtWarehouse => Manager.DialogsManager.GetFullscreenDialog() is WarehouseDialog;

    public override void OnSelectionChanged() => _fromInventory?.ForgetTarget();

    protected override void OnDisable() => _fromInventory?.ForgetTarget();

    protected override string? GetRefusal() => IsAtWarehouse ? FromWarehouse.GetRefusal() : FromInventory.GetRefusal(Selected);

    protected override void Act()
    {
        if (IsAtWarehouse)
            FromWarehouse.TakeOneStack();
        else if (Selected is { } source)
        {
            Manager.SoundManager.PlayClickSound();
            FromInventory.TakeOneStack(source);
        }
    }
}
