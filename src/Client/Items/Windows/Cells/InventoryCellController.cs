/*
 * Draws one inventory cell and keeps the drawing in step with it. Init binds the view to a manager
 * and inventories, SetInventoryCell swaps the cell along with its listeners, and Dispose unbinds
 * it so that it can be bound again. While it shows a cell, the view is listed under that cell in
 * the shared view model's Slots. Changes of stack, breakage, validator or blocking all end in
 * UpdateVisual, which repaints every part from the current state.
 */
using Murvel.Client.Core;
using Murvel.Client.Story;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The view of an inventory's cell. It moves nothing itself: the open window's drag and drop handler does.</summary>
public sealed class InventoryCellController : CellView<IInventoryCell>, ITooltipInfoProvider
{
    /// <summary>As many as every window shows without scrolling.</summary>
    private const int VisibleCells = 25;

    [Authored] private InventoryCellBackgroundController _background;
    [Authored] private EquipRelationController _equipRelation;
    [Authored] private InventoryCellDurabilityController _durability;
    [Authored] private InventoryCellRateController _rate;
    [Authored] private InventoryCellAmountController _amount;
    [Authored] private InventoryCellElementController _element;
    [Authored] private CellCommonController _cellCommon;
    [Authored] private Button _button;
    [Authored] private TutorialUiHighlight _tutorialUiHighlight;
    [Authored] private InventoryCellDragHighlightController _dragHighlight;

    /// <summary>
    /// These belong to the current cell and are ended at each swap, so a former cell can't repaint
    /// this view.
    /// </summary>
    private readonly Subscriptions _cellListeners = new();
    /// <summary>
    /// The same object as ViewModel, kept under its own type to reach Slots.
    /// </summary>
    private InventoryViewModel? _inventoryViewModel;
    private IStackValidator? _stackValidator;
    private string? _emptyCellSprite;
    private bool _isBlocked;
    private bool _isMount;

    /// <summary>Those that its cell belongs to; null while it isn't bound.</summary>
    [NotAuthored] public IInventories? Inventories { get; private set; }

    /// <summary>The worn backpack gives the cell.</summary>
    [NotAuthored] public bool IsBackpack { get; set; }

    public TutorialUiHighlight TutorialUiHighlight => _tutorialUiHighlight;

    public override bool HasContent => IsOpen && Cell is { Stack: not null };

    public override bool IsOpen => !_isBlocked;

    public override bool IsLocked => Cell?.CheckLocked() ?? false;

    /// <summary>
    /// 25 cells need no scrolling, 26 do. Without inventories the comparison with null is false.
    /// </summary>
    public override bool NeedsScroll => Inventories?.CellsCount() > VisibleCells;

    /// <summary>It lies within the common cell, between its frame and its badges.</summary>
    private InventoryCellIconController Picture => field ??= _cellCommon.Owner.Down<InventoryCellIconController>(inactive: true)[0];

    /// <summary>
    /// An empty cell passes null to the validator, which decides: DefaultStackValidator accepts it,
    /// FalseStackValidator doesn't. Without a validator everything is valid.
    /// </summary>
    private bool IsValid => _stackValidator?.IsStackValid(Cell?.Stack) ?? true;

    /// <summary>Binds it, unless it is bound.</summary>
    public void Init(
        GameManager manager, IInventories inventories, IInventoryCell? cell, IStackValidator? stackValidator = null, bool isMount = false)
    {
        // To bind it to something else, call Dispose first; until then the new arguments are
        // ignored.
        if (Manager is not null)
            return;

        (Manager, Inventories, _stackValidator, _isMount) = (manager, inventories, stackValidator, isMount);
        ViewModel = _inventoryViewModel = manager.UiManager.InventoryViewModel;
        _dragHighlight.Init(_inventoryViewModel, _background, WouldTake);
        _equipRelation.Init(manager);
        // This comes last: it returns at once unless the manager and view model are set, and it
        // repaints parts that were initialised just above.
        SetInventoryCell(cell);
    }

    public void Dispose()
    {
        if (Manager is null)
            return;

        (_stackValidator, _isBlocked, IsBackpack) = (null, false, false);
        // The manager must still be set here. Otherwise the call would return early and leave the
        // cell in Slots with its listeners attached.
        SetInventoryCell(null);
        _dragHighlight.Dispose();
        _equipRelation.Dispose();
        (Manager, ViewModel, _inventoryViewModel, Inventories) = (null, null, null, null);
    }

    /// <summary>Null shows a place that has no cell.</summary>
    public void SetInventoryCell(IInventoryCell? cell)
    {
        if (Manager is null || _inventoryViewModel is not { } viewModel)
            return;

        // The cell leaves the table first: a drag that is cut short must not be taken for a drop.
        if (Cell is not null)
            viewModel.Slots.Remove(Cell);
        // Whether this view is dragged is judged by the old cell, so the drag must end before Cell
        // is replaced.
        EndDrag();
        _cellListeners.End();
        // Setting the same cell again keeps a lesson's highlight.
        if (cell != Cell)
            EndHighlight();
        Cell = cell;
        if (cell is not null)
            viewModel.Slots[cell] = this;
        _cellListeners.Add(cell, nameof(IInventoryCell.StackAdded), (IInventoryCell _, IInventoryStack _) => UpdateVisual());
        _cellListeners.Add(cell, nameof(IInventoryCell.StackRemoved), OnStackRemoved);
        _cellListeners.Add(cell, nameof(IInventoryCell.BrokenChanged), (IInventoryCell _) => UpdateVisual());
        // The selection lives in the view model, so a view given the selected cell shows it at
        // once. The null test matters: with nothing selected, a place without a cell would
        // otherwise match and look selected.
        SetSelected(cell is not null && viewModel.Selected == cell);
        // This also repaints, so the new cell needs no further call. A tag without a description
        // clears the sprite.
        SetEmptyCellSprite(TagOf(cell)?.Sprite);
    }

    /// <summary>A stack that it rejects is dimmed, and can be neither selected nor dragged.</summary>
    public void SetStackValidator(IStackValidator? stackValidator)
    {
        _stackValidator = stackValidator;
        UpdateVisual();
    }

    public void SetBlocked(bool isBlocked)
    {
        _isBlocked = isBlocked;
        UpdateVisual();
    }

    public void SetEmptyCellSprite(string? spritePath)
    {
        _emptyCellSprite = spritePath;
        UpdateVisual();
    }

    public void SetSelected(bool isSelected) => _background.SetSelected(isSelected);

    public override bool IsSelectionAllowed() => HasContent && IsValid;

    public void UpdateVisual()
    {
        if (Manager is null)
            return;

        // A blocked cell is painted as if it weren't there: no stack, no badges and no sprite for
        // an empty place.
        var cell = _isBlocked ? null : Cell;
        var (stack, isValid) = (cell?.Stack, IsValid);
        _equipRelation.SetStack(stack);
        _durability.SetStack(stack);
        _rate.SetStack(stack);
        _amount.SetStack(stack, isValid);
        _element.SetStack(stack);
        _cellCommon.Setup(Manager, stack);
        Picture.UpdateVisual(stack, isValid, cell is null ? null : _emptyCellSprite);
        _background.UpdateVisual(cell, IsBackpack, isValid);
        // An empty or rejected cell leaves the button inert.
        _button.Interactable = stack is not null && isValid;
    }

    public ITooltipModel? GetTooltipModel()
    {
        if (Manager?.World is not { } world)
            return null;
        // Tested before the stack, so that a blocked mount slot explains itself even when it is
        // empty.
        if (_isBlocked && _isMount)
        {
            return TooltipModel.BuildFromTermText(
                "ui_mounts_horse_inventory_slot_locked_tooltip_header", "ui_mounts_horse_inventory_slot_locked_tooltip_desc", world);
        }

        if (Cell?.Stack is not { } stack)
            return null;
        // A repair offer, where there is one, takes the place of the ordinary tooltip.
        return FindRepairOffer(stack, world.Player.ShopV2Model) is { } pack
            ? RepairOfferTooltipModelBuilder.Build(stack, pack, world)
            : TooltipModel.BuildFromStack(stack, world);
    }


    private static ShopV2PackModel? FindRepairOffer(IInventoryStack stack, ShopV2Model shop)
    {
        // A backpack that is the target of its own offer ends here even if no pack is found; it
        // doesn't fall back to the regular repair.
        if (shop.IsBackpackRepairOfferTargetStack(stack))
            return shop.GetBackpackRepairOfferPackOrNull();
        return shop.CanShowRepairOffer(stack) ? shop.TryCreatetRegularRepairPack(stack) : null;
    }

    private InventoryStackTagDescription? TagOf(IInventoryCell? cell) => Manager?.References?.InventoryStackTags.GetValueOrDefault(cell?.Tag ?? "");

    /// <summary>
    /// Handed to the drag highlight. It asks more than the cell's own check: the view must not be
    /// blocked, and its validator must accept the dragged stack, not the one lying here.
    /// </summary>
    private bool WouldTake(IInventoryStack stack) =>
        IsOpen && Cell is not null && Cell.Check(stack) && (_stackValidator?.IsStackValid(stack) ?? true);

    /// <summary>A lesson points at a stack, and may be over before it can take that back.</summary>
    private void EndHighlight() => _tutorialUiHighlight.SetEnabledWithText(false, null);

    private void OnStackRemoved(IInventoryCell cell, IInventoryStack stack)
    {
        EndHighlight();
        // An emptied cell can't stay selected; clearing it through the view model also tells the
        // other listeners.
        if (ViewModel?.Selected == cell)
            ViewModel.SetSelected(null);
        // An open tooltip may still describe the stack that has just gone.
        Manager?.UiManager.TooltipsController.Hide();
        UpdateVisual();
    }
}
