/*
 * Draws one cell of the jeweler on top of the ordinary cell view. Show keeps the model and redraws
 * on its Changed event, and Hide ends that.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Items;

/// <summary>A jeweler's cell. Over an empty one stands the level that belongs there.</summary>
public sealed class JewelryItemController : ControllerBase
{
    [Authored] private InventoryCellController _cellController;
    [Authored] private Text _statLabel;

    private JewelerModel? _model;

    public InventoryCellController CellController => _cellController;

    /// <summary>The cell's own view is bound before.</summary>
    public void Show(JewelerModel model)
    {
        _model = model;
        ListenWhileShown(model, nameof(model.Changed), UpdateVisual);
        UpdateVisual();
    }

    public void Hide()
    {
        EndListeningWhileShown();
        _model = null;
    }

    private void UpdateVisual()
    {
        // Without a model or a bound cell there is nothing to draw, so binding must come before
        // Show.
        if (_model is not { } model || _cellController.Cell is not { } cell)
            return;

        var (isResult, placed) = (model.IsResultCell(cell), model.GetAnyCellStat());
        // The result cell is never blocked here. Price cells are blocked while a result waits, and
        // while nothing is placed only the first one is open.
        _cellController.SetBlocked(!isResult && (model.HasResult() || (placed == 0 && !model.IsFirstCell(cell))));
        _cellController.SetEmptyCellSprite(model.GetSprite(cell));
        // With a stat of 3 placed, empty price cells show 3 and an empty result cell shows the
        // stat to be made. Filled cells, or a jeweler with nothing placed, show no number.
        _statLabel.Value = placed != 0 && cell.IsEmpty() ? (isResult ? model.GetResultCellStat() : placed).ToStringLookup() : "";
    }
}
