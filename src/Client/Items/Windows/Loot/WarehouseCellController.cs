/*
 * Draws one warehouse cell and keeps its numbers, colours and lock in step with the model. Init
 * must run before Show, which binds the cell, enters it in the shared WarehouseViewModel and
 * listens for changes. Each change goes through UpdateAmount, which may hide the view when a
 * leftover runs out. Hide undoes the binding and takes the cell out of the view model again.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>One counter of a warehouse: an item, how many there are and how many fit.</summary>
public sealed class WarehouseCellController : CellView<WarehouseCell>, IInstantiableUiElement, ITooltipInfoProvider
{
    [Authored] private Image _picture;
    [Authored] private SceneObject _lock;
    [Authored] private Text _name;
    [Authored] private Text _amount;
    [Authored] private Text _totalAmount;
    [Authored] private ProgressBar _bar;
    [Authored] private SceneObject _selection;
    [Authored] private CellCommonController _cellCommon;
    [Authored] private Color _textFullColor;
    [Authored] private Color _textPlainColor;
    [Authored] private Color _textGrayColor;

    private bool _isLeftover;

    public override bool HasContent => Cell is { Amount: > 0 };

    /// <summary>The warehouse can't hold this item before it is upgraded.</summary>
    private bool NeedsUpgrade => Cell is { Size: 0, Amount: 0 };

    public void Init(GameManager manager) => (Manager, ViewModel) = (manager, manager.UiManager.WarehouseViewModel);

    /// <param name="cell">The counter.</param>
    /// <param name="isLeftover">The warehouse no longer takes its item: it goes when it is empty.</param>
    public void Show(WarehouseCell cell, bool isLeftover)
    {
        // Without Init there is no manager, and the call does nothing.
        if (Manager is not { } manager)
            return;

        (Cell, _isLeftover) = (cell, isLeftover);
        manager.UiManager.WarehouseViewModel.Cells.Add(cell);
        _cellCommon.Setup(manager, cell.StackDescription);
        _picture.SetSprite(cell.StackDescription.Sprite);
        _name.SetTerm(cell.StackDescription.GetName(manager.RunningPlayer.BattlepassLevel));
        _selection.SetActive(false);
        // A change of amount redraws the counter, while a selection made anywhere in the view
        // model switches the frame on or off by comparing cells.
        ListenWhileShown(cell, nameof(cell.Changed), (int _, int _) => UpdateAmount(cell));
        ListenWhileShown(ViewModel, nameof(ViewModel.OnSelected), (WarehouseCell? selected) => _selection.SetActive(selected == cell));
        // Comes last, because an empty leftover hides itself at once, and Hide needs Cell and the
        // entry in Cells to be in place. NeedsUpgrade also reads Cell.
        UpdateAmount(cell);
    }

    public void Hide()
    {
        EndDrag();
        // Must precede the clearing of Cell, or the entry would stay in the shared list. A second
        // Hide finds no cell and removes nothing.
        if (Cell is not null)
            Manager?.UiManager.WarehouseViewModel.Cells.Remove(Cell);
        Cell = null;
        Owner.SetActive(false);
    }

    /// <summary>Also selects an empty counter, which then can't be taken from.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        // Pressing the selected counter again raises no new selection.
        if (Cell is not null && ViewModel?.Selected != Cell)
            ViewModel?.SetSelected(Cell);
    }

    public ITooltipModel? GetTooltipModel() => Cell is not null && Manager?.World is { } world
        ? TooltipModel.BuildFromWarehouseStack(Cell.StackDescription.Id, NeedsUpgrade, world)
        : null;

    private void UpdateAmount(WarehouseCell cell)
    {
        if (_isLeftover && cell.IsEmpty())
        {
            Hide();
            return;
        }

        _amount.SetNumber(cell.Amount);
        _totalAmount.Value = $"/{cell.Size}";
        _name.Color = cell.IsFull ? _textFullColor : _textPlainColor;
        // Must follow the name's colour, which it copies unless the counter is locked.
        _amount.Color = NeedsUpgrade ? _textGrayColor : _name.Color;
        _totalAmount.Color = cell.IsFull ? _textFullColor : _textGrayColor;
        // The cast keeps the fraction: 30 of 40 gives 0.75, where whole numbers would give 0. A
        // size of 0 gives an empty bar instead of a division by zero.
        _bar.Value = cell.Size > 0 ? (float)cell.Amount / cell.Size : 0;
        _picture.SetAlpha(NeedsUpgrade ? 0.3f : 1);
        _lock.SetActive(NeedsUpgrade);
    }
}
