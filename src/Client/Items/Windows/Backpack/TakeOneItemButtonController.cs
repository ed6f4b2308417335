using Murvel.Client.Characters;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>
/// Moves one item of the selected stack into the backpack. Further clicks pile them up in the same cell. Beside a warehouse it takes from the
/// selected counter.
/// </summary>
public sealed class TakeOneItemButtonController : StackButtonController
{
    private IInventoryCell? _targetCell;

    private IInventories Own => PlayerCharacter.Inventories;

    private bool IsAtWarehouse => Manager.DialogsManager.GetFullscreenDialog() is WarehouseDialog;

    public override void OnSelectionChanged() => _targetCell = null;

    protected override void OnDisable() => _targetCell = null;

    protected override string? GetRefusal()
    {
        if (IsAtWarehouse)
        {
            if (SelectedCounter is not { } counter)
                return NothingSelected;
            return Own.StackAmountFreeSpace(counter.StackDescription) > 0 ? null : NoRoom;
        }

        if (Selected is not { } source)
            return NothingSelected;
        if (source.Item.IsQuestItem)
            return "ui_stack_blocked_needed";
        if (source.Cell.IsPutOnly || source.Cell.CheckLocked() || (source.Item.IsBackpack && source.Inventories == PlayerCharacter.Equip))
            return "ui_stack_blocked_in_use";
        if (source.Inventories == Own && source.Stack.GetAmount() == 1)
            return "ui_stack_blocked_single";
        return FindTargetCell(source) is null ? NoRoom : null;
    }

    protected override void Act()
    {
        if (IsAtWarehouse)
        {
            SelectedCounter?.TakeAmount(1, Own);
            return;
        }

        Manager.SoundManager.PlayClickSound();
        if (Selected is { } source && FindTargetCell(source) is { } target)
            TakeOne(source, target);
    }

    private IInventoryCell? FindTargetCell(Selection source)
    {
        var canPile = _targetCell is { Stack: LimitedInventoryStack pile }
            && pile.CheckMerge(source.Stack) && pile.Room() > 0 && Own.Cells.Contains(_targetCell);
        return canPile
            ? _targetCell
            : Own.Cells.FirstOrDefault(
                cell => cell.IsEmpty() && !cell.IsBroken && cell.Check(source.Stack) && source.Cell.CheckRemove(cell));
    }

    private void TakeOne(Selection source, IInventoryCell target)
    {
        _targetCell = target;
        var one = LootTransfer.MoveOne(Manager.RunningWorld, source.Cell, target);
        if (source.Inventories == PlayerCharacter.Equip)
            Manager.AnalyticsManager.SendEquipOut(source.Item, (one as DurabilityInventoryStack)?.NormalizedDurability ?? 0);
    }
}
