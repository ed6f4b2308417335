/*
 * Gathers what a hit does to worn items and acts on it at the next tick. When durability falls
 * from at least 1 to 0 or below, the handler either notifies the player or, for items with
 * ChangeBroken, queues the cell with the broken item's description; a hit only sets a flag. Update
 * empties the queue first, dragging a spare into each cell where one is found, and then, after a
 * hit, unequips broken stacks until none is left to take off.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Client.Places;

/// <summary>Tells of equipment that breaks, replaces it where it can, and takes broken pieces off.</summary>
/// <remarks>Things break in the middle of a hit, so cells are only changed at the next tick.</remarks>
public sealed class PlayerEquipBehaviour : PlayerBehaviour
{
    private readonly Queue<(IInventoryCell EquipCell, InventoryStackDescription Broken)> _changeRequests = new();
    private bool _wasHit;

    public PlayerEquipBehaviour(BattleController battle) : base(battle)
    {
        Listen(Owner.ModelView, nameof(CharacterModelView.OnEqipmentDurabilityChanged), HandleEquipmentDurabilityChanged);
        Listen(PlayerModel, nameof(PlayerModel.OnHit), HandleCharacterHit);
    }

    public override void Update(double dt)
    {
        // Spares are tried before broken pieces are taken off, and on every tick, whether or not a
        // hit was noted.
        while (_changeRequests.TryDequeue(out var request))
            Replace(request.EquipCell, request.Broken);
        if (!_wasHit)
            return;

        _wasHit = false;
        // Taking off a backpack changes the cells.
        while (FindBrokenToUnequip() is { } cell)
        {
            PlayerModel.EquipCells.Unequip(cell);
            // A cell that is still filled would be found again by the next search, and the loop
            // would never end.
            if (!cell.IsEmpty())
                break;
        }
    }

    private void HandleCharacterHit(HitParams hit) => _wasHit = true;

    private void HandleEquipmentDurabilityChanged(DurabilityParamsShared change)
    {
        // Only the step into breaking counts: 3 to 0 passes, 3 to 1 and 0 to 0 do not, so a piece
        // that is already broken isn't told of again.
        if (change is not { OldAmount: >= 1, NewAmount: <= 0, Stack: { } stack })
            return;

        var item = stack.GetDescription();
        if (item.PlayerEquip is not { ChangeBroken: true })
        {
            NotifyItemBroken(item);
            return;
        }

        // A stack that lies in no equipment cell is neither queued nor announced.
        foreach (var cell in PlayerModel.Equip.Cells)
        {
            if (cell.Stack == stack)
                _changeRequests.Enqueue((cell, item));
        }
    }

    private void NotifyItemBroken(InventoryStackDescription item)
    {
        // The first match wins: an axe that also has a WeaponDescription is told of as an axe.
        var term = item switch
        {
            { IsAxe: true } => "broken_axe",
            { IsPickaxe: true } => "broken_pickaxe",
            { WeaponDescription: not null } => "broken_weapon",
            _ => "broken_armor",
        };
        Notify(term.ToLocalized(), limited: true);
    }

    private void Replace(IInventoryCell equipCell, InventoryStackDescription broken)
    {
        var ui = Battle.BattleUiController;
        // No cell and a cell without a stack both end in the notice of failure, with the equipment
        // cell left as it is.
        if (FindCellForPlayerEquipChange(equipCell) is not { Stack: { } stack } from)
        {
            ui.ShowHudNotify(
                "ui_hud_equip_broken_without_replace_alert".ToLocalized(NameOf(broken)), BattleUiNotifyHudType.Fail, broken.Sprite);
            return;
        }

        var spare = stack.GetDescription();
        PlayerModel.Inventories.DragItemTo(PlayerModel, from, PlayerModel.Equip, equipCell, moveRemainingAmount: true);
        ui.ShowHudNotify(
            "ui_hud_equip_broken_with_replace_alert".ToLocalized(NameOf(broken), NameOf(spare)), BattleUiNotifyHudType.Warning,
            spare.Sprite);
    }

    private IInventoryCell? FindCellForPlayerEquipChange(IInventoryCell equipCell)
    {
        // The first fitting cell in inventory order is taken, with no comparison between spares.
        foreach (var cell in PlayerModel.Inventories.Cells)
        {
            if (cell.Stack is DurabilityInventoryStack { IsBroken: false } stack
                && stack.GetDescription().PlayerEquip is { Candidate: true }
                && PlayerModel.Inventories.CheckDragItemTo(cell, equipCell))
                return cell;
        }

        return null;
    }

    private IInventoryCell? FindBrokenToUnequip()
    {
        // Each call searches from the first cell again, so no enumeration goes on across an
        // Unequip.
        foreach (var cell in PlayerModel.Equip.Cells)
        {
            if (PlayerModel.EquipCells.CheckUnequipBrokenStack(cell))
                return cell;
        }

        return null;
    }
}
