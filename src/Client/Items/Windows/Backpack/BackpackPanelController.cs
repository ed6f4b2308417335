/*
 * Shows the player's inventories and keeps the title, stack buttons and backpack offers in step
 * with them. Init is called once with the manager, before Show and Hide. While shown, changes to
 * items, equipment, recipes, selection and shop only call MarkStale, and OnLateUpdate turns the
 * marks of a frame into one Refresh. The stack buttons call back into the panel for the loot
 * inventories, the target chooser and MarkStale. The window beside it may set loot inventories or
 * the defence mode, both of which Hide resets.
 */
using System.Numerics;
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Items;

/// <summary>The player's own cells, beside every window that asks for them, with the buttons that act on the selected stack.</summary>
public sealed class BackpackPanelController : ControllerBase
{
    /// <summary>
    /// Colours the cell count in the title once no cell is free.
    /// </summary>
    private const string FullFormat = "<color=#FFDE33>{0}</color>";

    [Authored] private Text _title;
    [Authored] private ScrollView _scroll;
    [Authored] private InventorySlotsController _inventorySlots;
    [Authored] private GamepadInventoryHintsCollection _gamepadHints;
    [Authored] private Button _sortBackpackButton;
    [Authored] private CurrencyController _currencyController;
    [Authored] private SceneObject _targetsRoot;
    [Authored] private StackButtonController[] _stackButtons;
    [Authored] private InventoryBackpackOfferController _backpackInventoryOfferController;
    [Authored] private InventoryBackpackRepairOfferController _backpackRepairOfferController;

    [Authored] private SceneObject _commonButtonsRoot;
    [Authored] private EquipDefenceSlotButtonController _equipDefenceSlotButton;

    private GameManager _manager = null!;
    /// <summary>
    /// Not null exactly while the list of targets is open, which is how SwitchUsePetCellsPanel
    /// knows whether to open or close it.
    /// </summary>
    private UseTargetChooser? _chooser;
    /// <summary>
    /// The list that took the current drag. It is remembered from the start of the drag, as the
    /// pointer may leave the list before the end.
    /// </summary>
    private ScrollView? _scrolled;
    private bool _isStale;

    public InventorySlotsController InventorySlots => _inventorySlots;

    public GamepadInventoryHintsCollection GamepadHints => _gamepadHints;

    /// <summary>The other side of the open window: its stacks can be used and deleted too.</summary>
    [NotAuthored] public IInventories? LootInventories { get; private set; }

    private IInventories Own => _manager.RunningPlayer.Character.Inventories;

    /// <summary>
    /// The listeners and buttons set up here stay for the panel's life; what must follow the
    /// current world is wired in Show instead.
    /// </summary>
    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_sortBackpackButton, nameof(Button.Clicked), SortBackpack);
        foreach (var button in _stackButtons)
            button.Init(manager, this);
        _equipDefenceSlotButton.Init(manager, this);
        _backpackInventoryOfferController.Init(manager);
        _backpackRepairOfferController.Init(manager);
        Owner.SetActive(false);
    }

    public void Show()
    {
        Owner.SetActive(true);
        var (world, ui) = (_manager.RunningWorld, _manager.UiManager);
        _inventorySlots.Init(_manager, Own);
        _gamepadHints.Setup(GamepadInventoryHints.Mode.Other);
        _currencyController.Init(_manager);
        // Currency controls are allowed only while the tutorial isn't hiding dialog buttons.
        _currencyController.SetAllowed(!world.Tutorial.TutorialUi.DialogButtonsHidden);
        _currencyController.Show();

        ListenWhileShown(ui.InventoryViewModel, nameof(InventoryViewModel.OnSelected), OnSelected);
        ListenWhileShown(ui.WarehouseViewModel, nameof(WarehouseViewModel.OnSelected), (WarehouseCell? _) => MarkStale());
        ListenWhileShown(world.Player.Recipes, nameof(RecipesModel.OnLearned), (string _) => MarkStale());
        ListenWhileShown(world.Tutorial.TutorialUi, nameof(TutorialUiModel.OnDeleteBlockedChanged), MarkStale);
        ListenWhileShown(world.Player.ShopV2Model, nameof(ShopV2Model.OnSold), (ShopV2PackModel _) => MarkStale());
        ForwardScroll(ui.InventoryViewModel);
        ForwardScroll(ui.WarehouseViewModel);
        Watch(Own);
        Watch(world.Player.Character.Equip);
        // Drawn at once rather than marked, so that the panel doesn't start with the state of its
        // last showing.
        Refresh();
        _scroll.NormalizedPosition = Vector2.UnitY;
        // Comes after the listeners are in place, so that a selection it raises reaches
        // OnSelected.
        _inventorySlots.SelectFirstItem();
    }

    /// <summary>
    /// Drops what belongs to this showing: the chooser, the defence mode and the loot inventories.
    /// Otherwise the next window would open with the previous one's buttons and could act on its
    /// stacks.
    /// </summary>
    public void Hide()
    {
        HideUsePocketPetCellsPanel();
        SetDefenceSlotMode(null);
        _inventorySlots.Dispose();
        _currencyController.Dispose();
        LootInventories = null;
        Owner.SetActive(false);
    }

    /// <summary>Holds until the panel is hidden.</summary>
    public void SetLootInventories(IInventories? lootInventories)
    {
        LootInventories = lootInventories;
        // Changes on the other side matter to the buttons as well, because a stack selected there
        // counts as usable.
        Watch(lootInventories);
        MarkStale();
    }

    /// <summary>Beside a post of the clan grounds, stacks can only be given to its defender. Holds until the panel is hidden.</summary>
    public void SetDefenceSlotMode(DefenceSlotEquipHelper? equipHelper)
    {
        // The common buttons give way to the one for defence; a null helper brings them back.
        _commonButtonsRoot.SetActive(equipHelper is null);
        _equipDefenceSlotButton.Setup(equipHelper);
    }

    public void SortBackpack() => SortInventory(Own);

    public void SortInventory(IInventories inventories)
    {
        _manager.SoundManager.PlayClickSound();
        LootTransfer.Sort(inventories);
    }

    /// <summary>Opens the list of those on whom an item can be used, or closes it. Without a pocket pet that is the player at once.</summary>
    public void SwitchUsePetCellsPanel(Action<CharacterModel> callback)
    {
        var player = _manager.RunningPlayer;
        // The order of the cases matters: an open list is closed first, whatever the pets, and
        // only then is it asked whether there is a choice to make. If the list can't be
        // instantiated, the callback isn't run.
        if (_chooser is not null)
            HideUsePocketPetCellsPanel();
        else if (player.Pets.PetPocket.AllPets.Count == 0)
            callback(player.Character);
        else if ((_chooser = _manager.AssetManager.Instantiate<UseTargetChooser>("backpack/Targets", _targetsRoot)) is not null)
        {
            _chooser.Init(_manager);
            _chooser.Chosen += callback;
            Stage.Ui.SelectFirst(_chooser.Owner);
        }
    }

    /// <summary>The buttons are brought up to date at the end of the frame, however many changes it has.</summary>
    public void MarkStale() => _isStale = true;

    /// <summary>
    /// Runs after the frame's updates, so ten changes in one frame cost one Refresh.
    /// </summary>
    protected override void OnLateUpdate()
    {
        if (_isStale)
            Refresh();
    }

    private void Watch(IInventories? inventories) =>
        ListenWhileShown(inventories, nameof(IInventories.InventoryChanged), (IInventories _) => MarkStale());

    /// <summary>Drags over cells that turned out to mean the list around them scroll it, in the window beside the panel too.</summary>
    private void ForwardScroll<TCell>(CellViewModel<TCell> cells) where TCell : class
    {
        ListenWhileShown(cells, nameof(cells.OnScrollDragBegin), (PointerEvent pointer) =>
        {
            // Looks upwards from the dragged object for its list. Without one this becomes null,
            // and the drag and end events that follow do nothing.
            _scrolled = pointer.Dragged?.Up<ScrollView>();
            _scrolled?.OnBeginDrag(pointer);
        });
        ListenWhileShown(cells, nameof(cells.OnScrollDrag), (PointerEvent pointer) => _scrolled?.OnDrag(pointer));
        ListenWhileShown(cells, nameof(cells.OnScrollDragEnd), (PointerEvent pointer) => _scrolled?.OnEndDrag(pointer));
    }

    private void HideUsePocketPetCellsPanel()
    {
        // Does nothing if no list is open, so callers needn't check. Disposing comes before the
        // scene object is destroyed.
        _chooser?.Dispose();
        _chooser?.Owner.Destroy();
        _chooser = null;
    }

    private void OnSelected(IInventoryCell? cell)
    {
        // The open list was meant for the stack selected before, so a new selection closes it.
        HideUsePocketPetCellsPanel();
        foreach (var button in _stackButtons)
            button.OnSelectionChanged();
        MarkStale();
        // Clearing the selection also passes here, but makes no sound.
        if (cell is not null)
            _manager.SoundManager.PlaySound(UiSounds.InventoryCellSelect);
    }

    private void UpdateTitle()
    {
        // With 19 of 20 cells taken the title ends in a plain (19/20); at (20/20) the count is
        // coloured. More occupied than available cells count as full too.
        var (occupied, available) = (Own.OccupiedCellsCount(), Own.AvailableCellsCount());
        var count = $"({occupied}/{available})";
        _title.SetLocalizedText(
            $"{"ui_inventory_inventory_title".ToLocalized()} {(occupied >= available ? FullFormat.SafeFormat(count) : count)}");
    }

    private void Refresh()
    {
        UpdateTitle();
        foreach (var button in _stackButtons)
            button.Refresh();
        _equipDefenceSlotButton.Refresh();
        _backpackRepairOfferController.UpdateView();
        _backpackInventoryOfferController.UpdateView();
        // Cleared last, so a mark made by one of the calls above doesn't lead to another Refresh.
        _isStale = false;
    }
}
