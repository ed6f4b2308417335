using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Model.Items;

namespace Murvel.Client.Places;

/// <summary>
/// Tells of equipment that breaks, replaces it where it can, and takes broken pieces off. Puts on what is found and better, and medicine into
/// an empty quick slot.
/// </summary>
/// <remarks>Things break in the middle of a hit, so cells are only changed at the next tick.</remarks>
public sealed class PlayerEquipBehaviour : PlayerBehaviour
{
    private readonly Queue<(IInventoryCell EquipCell, InventoryStackDescription Broken)> _changeRequests = new();

    private readonly Queue<string> _arrived = [];

    /// <summary>The whole items that the player wears or carries. What they take off themselves was among them before, and stays off.</summary>
    private HashSet<string> _carried = [];
    private HashSet<string> _carriedBefore = [];
    private bool _hasChanged;
    private bool _wasHit;

    public PlayerEquipBehaviour(BattleController battle) : base(battle)
    {
        Listen(Owner.ModelView, nameof(CharacterModelView.OnEqipmentDurabilityChanged), HandleEquipmentDurabilityChanged);
        Listen(PlayerModel, nameof(PlayerModel.OnHit), (HitParams _) => { _wasHit = true; });
        Listen(PlayerModel.Equip, nameof(IInventories.InventoryChanged), (IInventories _) => { _hasChanged = true; });
        Listen(PlayerModel.Inventories, nameof(IInventories.InventoryChanged), (IInventories _) => { _hasChanged = true; });
        NoteArrivals();
        _arrived.Clear();
    }

    public override void Update(double dt)
    {
        while (_changeRequests.TryDequeue(out var request))
            Replace(request.EquipCell, request.Broken);
        if (_hasChanged)
            NoteArrivals();
        // In a window the player decides where things go.
        while (!Manager.DialogsManager.HasDialogs && _arrived.TryDequeue(out var item))
            EquipEffectiveness.PutOnNew(item, World);
        if (!_wasHit)
            return;

        _wasHit = false;
        // Taking off a backpack changes the cells.
        while (FindBrokenToUnequip() is { } cell)
        {
            PlayerModel.EquipCells.Unequip(cell);
            if (!cell.IsEmpty())
                break;
        }
    }

    /// <summary>Notes what has come to the player since the last look: found, taken from a chest, or mended by somebody.</summary>
    private void NoteArrivals()
    {
        _hasChanged = false;
        (_carried, _carriedBefore) = (_carriedBefore, _carried);
        _carried.Clear();
        Note(PlayerModel.Equip, isBag: false);
        Note(PlayerModel.Inventories, isBag: true);

        void Note(IInventories inventories, bool isBag)
        {
            foreach (var cell in inventories.Cells)
            {
                if (cell.Stack is { } stack && !TooltipModel.IsBroken(stack) && _carried.Add(stack.Id) && isBag && !_carriedBefore.Contains(stack.Id)
                    && !IsSpare(stack) && IsWorn(stack.GetDescription()))
                    _arrived.Enqueue(stack.Id);
            }
        }
    }

    /// <summary>Whether it belongs on the body or in a quick slot rather than into the bag.</summary>
    private static bool IsWorn(InventoryStackDescription item) =>
        item.IsEquipment() || item.ToolDescription is not null || item.Tags.Contains("medicine");

    /// <summary>Rare balls aren't thrown at whoever comes along while there are others in hand.</summary>
    private bool IsSpare(IInventoryStack stack) =>
        stack.GetDescription().IsCatchBall && PlayerModel.EquipCells.CatchBallCell?.Stack is { } inHand && inHand.Id != stack.Id;

    private static string BrokenTerm(InventoryStackDescription item) => item switch
    {
        { IsAxe: true } => "broken_axe",
        { IsPickaxe: true } => "broken_pickaxe",
        { WeaponDescription: not null } => "broken_weapon",
        _ => "broken_armor",
    };

    private void HandleEquipmentDurabilityChanged(DurabilityParamsShared change)
    {
        if (change is not { OldAmount: >= 1, NewAmount: <= 0, Stack: { } stack })
            return;

        _hasChanged = true;
        var item = stack.GetDescription();
        if (item.PlayerEquip is not { ChangeBroken: true })
        {
            Notify(BrokenTerm(item).ToLocalized(), limited: true);
            return;
        }

        foreach (var cell in PlayerModel.Equip.Cells)
        {
            if (cell.Stack == stack)
                _changeRequests.Enqueue((cell, item));
        }
    }

    private void Replace(IInventoryCell equipCell, InventoryStackDescription broken)
    {
        var ui = Battle.BattleUiController;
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
        foreach (var cell in PlayerModel.Equip.Cells)
        {
            if (PlayerModel.EquipCells.CheckUnequipBrokenStack(cell))
                return cell;
        }

        return null;
    }
}
