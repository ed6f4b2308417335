using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>A button that acts on the selected stack. While it can't, it says why.</summary>
public abstract class StackButtonController : ControllerBase
{
    public const string NothingSelected = "ui_stack_blocked_nothing";
    public const string NoRoom = "ui_notify_inventory_is_full";

    [Authored] private Button _button;

    private BackpackPanelController _panel = null!;

    protected GameManager Manager { get; private set; } = null!;

    protected CharacterModel PlayerCharacter => Manager.RunningPlayer.Character;

    protected IInventories? LootInventories => _panel.LootInventories;

    /// <summary>Null unless a cell with a stack is selected.</summary>
    protected Selection? Selected =>
        Manager.UiManager.InventoryViewModel.SelectedSlot is { Inventories: { } inventories, Cell: { Stack: { } stack } cell } view
            ? new Selection(view, inventories, cell, stack)
            : null;

    /// <summary>The selection, if it is the player's or on the other side of the window.</summary>
    protected Selection? Usable =>
        Selected is { } selection && (selection.Inventories == PlayerCharacter.Inventories || selection.Inventories == LootInventories)
            ? selection
            : null;

    protected WarehouseCell? SelectedCounter => Manager.UiManager.WarehouseViewModel.Selected is { Amount: > 0 } counter ? counter : null;

    public void Init(GameManager manager, BackpackPanelController panel)
    {
        (Manager, _panel) = (manager, panel);
        Listen(_button, nameof(Button.Clicked), Press);
    }

    public virtual void Refresh() => _button.SetBlocked(GetRefusal()?.ToLocalized());

    public virtual void OnSelectionChanged()
    {
    }

    public void Press()
    {
        // The look of the button may be a frame old.
        if (GetRefusal() is not null)
            return;
        Act();
        _panel.MarkStale();
    }

    /// <summary>The term that tells why it can't act; null if it can.</summary>
    protected abstract string? GetRefusal();

    protected abstract void Act();

    public sealed record Selection(InventoryCellController View, IInventories Inventories, IInventoryCell Cell, IInventoryStack Stack)
    {
        public InventoryStackDescription Item => Stack.GetDescription();
    }
}
