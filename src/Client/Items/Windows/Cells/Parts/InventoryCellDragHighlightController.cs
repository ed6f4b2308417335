/*
 * Init ties a cell's background to the drag events of the inventory view model: the start of a
 * drag lights the cell if the predicate accepts the dragged stack, and the end of a drag puts it
 * out. Dispose ends the listening before it clears the light.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Templates;

namespace Murvel.Client.Items;

/// <summary>Lights a cell up while something that it would take is dragged.</summary>
public sealed class InventoryCellDragHighlightController : ControllerBase
{
    [Authored] private bool _enableDragHighlight;

    private InventoryCellBackgroundController? _background;

    /// <param name="accepts">Whether the cell would take a stack.</param>
    public void Init(InventoryViewModel inventoryViewModel, InventoryCellBackgroundController background, Predicate<IInventoryStack> accepts)
    {
        _background = background;
        // The background is already stored by now, so Dispose clears its light even where
        // highlighting is disabled.
        if (!_enableDragHighlight)
            return;
        Listen(inventoryViewModel, nameof(inventoryViewModel.OnDragBegin), (IInventoryCell dragged) =>
            background.SetHighlighted(dragged.Stack is { } stack && accepts(stack)));
        Listen(inventoryViewModel, nameof(inventoryViewModel.OnDragEnd), (IInventoryCell _) => background.SetHighlighted(false));
    }

    public void Dispose()
    {
        EndListening();
        _background?.SetHighlighted(false);
        _background = null;
    }
}
