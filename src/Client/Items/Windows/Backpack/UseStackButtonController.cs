/*
 * Drives the button that uses the selected item, puts it on, or equips straight from a selected
 * warehouse counter. Refresh picks the key, colours and label, GetRefusal tells why a press would
 * achieve nothing, and Act does the work. Both GetRefusal and Act look at the counter first; for a
 * stack, BehaviourOf then decides between using it and putting it on through EquipStackHelper.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>Uses the selected item, or puts it on.</summary>
public sealed class UseStackButtonController : StackButtonController
{
    private const string CannotUse = "ui_stack_blocked_no_use";

    [Authored] private Text _label;
    [Authored] private Image _plate;

    /// <summary>It has the main key, and its colour, unless the window beside the backpack has a main button of its own.</summary>
    [Authored] private SceneObject _mainKey;
    [Authored] private SceneObject _sideKey;
    [Authored] private Color _mainColor;
    [Authored] private Color _mainTextColor;
    [Authored] private Color _sideColor;
    [Authored] private Color _sideTextColor;

    private EquipStackHelper Equipping => field ??= new EquipStackHelper(Manager);

    public override void Refresh()
    {
        base.Refresh();
        // Beside the stats dialog this is the main button. With another fullscreen dialog, or
        // none, it takes the side key and colours.
        var isMain = Manager.DialogsManager.GetFullscreenDialog() is StatsDialog;
        _mainKey.SetActive(isMain);
        _sideKey.SetActive(!isMain);
        (_plate.Color, _label.Color) = isMain ? (_mainColor, _mainTextColor) : (_sideColor, _sideTextColor);
        // A selected stack wins over a counter. A counter that can be equipped from gets the equip
        // term in place of its item's own.
        var term = Selected is not null ? Selected.Item.UseBehaviourButtonText
            : SelectedCounter is { StackDescription.EquipFromWarehouseCell: true } ? "use_behaviour_button_text_equip"
            : SelectedCounter?.StackDescription.UseBehaviourButtonText;
        // The pattern asks for at least one character, so a null term and an empty one both fall
        // back to the general label.
        _label.Term = term is [_, ..] ? term : "ui_inventory_use_button";
    }

    protected override string? GetRefusal()
    {
        // From a counter things can only be put on, not used: the item must allow it, and some
        // worn place must have room.
        if (SelectedCounter is { } counter)
            return counter.StackDescription.EquipFromWarehouseCell && Equipping.TryFindEquipInventoryCell(counter, out _)
                ? null
                : CannotUse;
        if (Usable is not { } selection)
            return NothingSelected;
        if (BehaviourOf(selection.Item) is { } behaviour)
            return behaviour.GetRefusal(CreateUse(selection));
        if (selection.Cell is EquipInventoryCell)
            return "ui_stack_blocked_worn";

        // Only the first fitting place is examined. If it holds the same item with a room of 0,
        // nothing could be added; with room for 1, or with another item there, the press is
        // allowed.
        return Equipping.FindEquipInventoryCell(selection.Cell) switch
        {
            null => CannotUse,
            { Stack: LimitedInventoryStack worn } when worn.Id == selection.Stack.Id && worn.Room() == 0 => "ui_stack_blocked_slot_full",
            _ => null,
        };
    }

    protected override void Act()
    {
        Manager.SoundManager.PlayClickSound();
        if (SelectedCounter is { } counter && Equipping.StackEquipBehaviour(counter))
            Manager.SoundManager.PlaySound(UiSounds.TakeLoot);
        if (Usable is not { } selection)
            return;

        // Without a behaviour the item is put on. With one, the use is announced only if the
        // behaviour returns true.
        if (BehaviourOf(selection.Item) is not { } behaviour)
            Equipping.StackEquipBehaviour(selection.Inventories, selection.Cell);
        else if (behaviour.UseInteractively(CreateUse(selection)))
            Manager.RunningWorld.WorldEventBus.SendItemUse(selection.Stack.Id);
        // The use may have left a modal dialog open; the selection then stays where it is instead
        // of moving on to another slot.
        if (Manager.DialogsManager.GetTopmostModalDialog() is null)
            InventorySlotsController.SelectClosestSlot(selection.View, Manager);
    }

    /// <summary>Null for what is put on; that includes binoculars.</summary>
    private InventoryItemBehaviour? BehaviourOf(InventoryStackDescription item) =>
        item.UseBehaviour is BinocularsInventoryItemBehaviourDescription ? null : Manager.WorldManager.ItemBehaviours.Find(item);

    private ItemUse CreateUse(Selection selection)
    {
        // The side opposite the item: for loot the player's own inventories, for everything else,
        // worn things included, the loot's.
        var side = selection.Inventories == LootInventories ? PlayerCharacter.Inventories : LootInventories;
        return new ItemUse(PlayerCharacter, selection.Inventories, selection.Cell, selection.Stack, side)
        {
            Position = selection.View.Transform.Position,
        };
    }
}
