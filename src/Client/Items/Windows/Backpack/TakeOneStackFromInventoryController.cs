/*
 * Checks whether one item can leave the selected stack, picks a backpack cell for it and moves it
 * there through LootTransfer. The chosen cell is remembered, so that repeated takes fill one pile
 * instead of spreading over empty cells, until ForgetTarget is called. GetRefusal and TakeOneStack
 * share the same search for a cell, but the tests for quest items, locks and single items are made
 * in GetRefusal, so ask it before taking.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>Takes single items off a stack into the backpack. As long as the selection stays they pile up in the same cell.</summary>
public sealed class TakeOneStackFromInventoryController(GameManager manager)
{
    private IInventoryCell? _targetCell;

    private CharacterModel PlayerCharacter => manager.RunningPlayer.Character;

    private IInventories Own => PlayerCharacter.Inventories;

    public void ForgetTarget() => _targetCell = null;

    /// <summary>The term that tells why none can be taken; null if one can.</summary>
    public string? GetRefusal(StackButtonController.Selection? source)
    {
        if (source is null)
            return StackButtonController.NothingSelected;
        if (source.Item.IsQuestItem)
            return "ui_stack_blocked_needed";
        if (source.Cell.IsPutOnly || source.Cell.CheckLocked() || (source.Item.IsBackpack && source.Inventories == PlayerCharacter.Equip))
            return "ui_stack_blocked_in_use";
        // One item taken from a backpack stack of 1 would only change cells. From other
        // inventories a stack of 1 may still be taken.
        if (source.Inventories == Own && source.Stack.GetAmount() == 1)
            return "ui_stack_blocked_single";
        return FindTargetCell(source) is null ? StackButtonController.NoRoom : null;
    }

    public void TakeOneStack(StackButtonController.Selection source)
    {
        if (FindTargetCell(source) is not { } target)
            return;

        _targetCell = target;
        var one = LootTransfer.MoveOne(manager.RunningWorld, source.Cell, target);
        if (source.Inventories == PlayerCharacter.Equip)
            manager.AnalyticsManager.SendEquipOut(source.Item, (one as DurabilityInventoryStack)?.NormalizedDurability ?? 0);
    }

    private IInventoryCell? FindTargetCell(StackButtonController.Selection source)
    {
        // The remembered cell serves only while it is still in the backpack and holds a stack that
        // merges with the source and has room. Once the pile is full, the search below picks a new
        // empty cell.
        var canPile = _targetCell is { Stack: LimitedInventoryStack pile }
            && pile.CheckMerge(source.Stack) && pile.Room() > 0 && Own.Cells.Contains(_targetCell);
        return canPile
            ? _targetCell
            : Own.Cells.FirstOrDefault(
                cell => cell.IsEmpty() && !cell.IsBroken && cell.Check(source.Stack) && source.Cell.CheckRemove(cell));
    }
}
