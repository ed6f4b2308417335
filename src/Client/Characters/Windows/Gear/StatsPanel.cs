/*
 * Ties the gear cells, food slots, stats, health and 3D figure to the running player's character.
 * Init hands the manager to the parts and must come before Show, because the character is read
 * through it. Show binds the cells first, then opens the parts and subscribes to the model; Hide
 * releases what was bound for that showing. While the panel is shown, the inventory selection
 * drives the food highlight, and changes of the weapon or the second quick cell drive UpdateCells.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>The player's character among the cells of its gear, with its stats and what it has eaten.</summary>
public sealed class StatsPanel : ControllerBase
{
    /// <summary>The name of each one's object is the tag of its cell; cells of one tag come in their order.</summary>
    [Authored] private InventoryCellController[] _equipSlots;

    [Authored] private StatsController _stats;
    [Authored] private FoodSlotController[] _foodSlots;
    [Authored] private StatsPanelHealthController _healthController;
    [Authored] private PlayerCharacter3dController _playerCharacter3dController;
    [Authored] private SceneObject _weaponOverridePanel;
    [Authored] private ShopV2BackpackStashButtonController _stashButton;
    [Authored] private VipStatusController _vipBadge;

    private GameManager _manager = null!;
    private InventoryStatsDragDropHandler? _dragDropHandler;

    /// <summary>
    /// Read anew at each access, so Show binds whichever character the running player has at that
    /// moment.
    /// </summary>
    private CharacterModel Character => _manager.RunningPlayer.Character;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _stats.Init(manager);
        // A selection among the stats clears the one in the inventory, so the two don't stand side
        // by side.
        Listen(_stats, nameof(_stats.OnSelected), () => manager.UiManager.InventoryViewModel.SetSelected(null));
        _playerCharacter3dController.Init(manager);
        _stashButton.Init(manager);
        _vipBadge.Init(manager);
        // The function reads the VIP state when it is called, not at Init. While VIP is active it
        // gives null, so there is no tooltip model then.
        _vipBadge.Get<TooltipProviderController>()?.Setup(() => manager.RunningPlayer.Vips.Global.IsActive
            ? null
            : new VipTooltipModel("vip_badge_inventory_dialog", null, manager.RunningWorld));
    }

    public void Dispose()
    {
        _stats.Dispose();
        _vipBadge.Dispose();
        _playerCharacter3dController.Dispose();
    }

    public void Show()
    {
        BindEquipment();
        _healthController.Show(_manager);
        _playerCharacter3dController.Show();
        _stashButton.Show();
        _stats.Show(Character);
        ShowFood(Character.Digestion);
        var cells = _manager.UiManager.InventoryViewModel;
        ListenWhileShown(cells, nameof(cells.OnSelected), HighlightSlotFor);
        // Made anew for each showing, with the rectangle of the 3D character; Hide disposes it.
        _dragDropHandler = new InventoryStatsDragDropHandler(_manager, (Rect)_playerCharacter3dController.Transform);

        ListenWhileShown(Character.Weapon, nameof(CharacterWeaponModel.Changed), UpdateCells);
        ListenWhileShown(Character.EquipCells.SecondQuickCell, nameof(IInventoryCell.BrokenChanged), (IInventoryCell _) => UpdateCells());
        // The events report only later changes, so the first state is set by hand. BindEquipment
        // must have run before, as UpdateCells finds a view by the cell it was given.
        UpdateCells();
    }

    public void Hide()
    {
        _dragDropHandler?.Dispose();
        _dragDropHandler = null;
        _healthController.Hide();
        foreach (var view in _equipSlots)
            view.Dispose();
        _playerCharacter3dController.Hide();
    }

    private void BindEquipment()
    {
        // A copy, because bound cells are taken out of it below and the equipment itself must keep
        // them. With two cells tagged alike, the first view of that name takes the first cell and
        // the second view takes the next one.
        var cells = Character.Equip.Cells.ToList();
        foreach (var view in _equipSlots)
        {
            var cell = cells.Find(candidate => candidate.Tag == view.Owner.Name);
            // The cell is null when no unbound cell has this tag; the view is still initialised,
            // without a cell.
            view.Init(_manager, Character.Equip, cell);
            if (cell is not null)
                cells.Remove(cell);
        }
    }

    private void ShowFood(DigestionModel digestion)
    {
        // Views and slots are paired by index. With 3 views and 2 slots, views 0 and 1 are filled
        // and view 2 is switched off; slots beyond the last view aren't shown.
        for (var i = 0; i < _foodSlots.Length; i++)
        {
            _foodSlots[i].Owner.SetActive(i < digestion.Slots.Count);
            if (i < digestion.Slots.Count)
                _foodSlots[i].Show(_manager, digestion.Slots[i], digestion);
        }
    }

    /// <summary>Shows which slot the selected food would go to.</summary>
    private void HighlightSlotFor(IInventoryCell? selected)
    {
        // With nothing selected, or no stack in the cell, the description passed on is null. When
        // no slot comes back, the null check below keeps each view unlit, even one whose own model
        // is null.
        var slot = Character.Digestion.SelectSlotForFood(selected?.Stack?.GetDescription());
        foreach (var view in _foodSlots)
            view.SetHighlighted(slot is not null && view.Model == slot);
    }

    private void UpdateCells()
    {
        // Shown only while the character has a status effect that overrides its weapon.
        _weaponOverridePanel.SetActive(Character.StatusEffects.GetByType<OverrideWeaponStatusEffect>() is not null);
        // The whole object of the second quick cell is switched, not just its content. If no view
        // was bound to that cell, nothing happens.
        if (Character.EquipCells.SecondQuickCell is { } second)
            Array.Find(_equipSlots, view => view.Cell == second)?.Owner.SetActive(Character.IsSecondQuickCellEnabled);
    }
}
