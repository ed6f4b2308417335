/*
 * Holds what craftsmen's windows share: the title, the binding of cell views to saved cells, and
 * the sign that work can begin. A subclass calls `ShowTitle` and `BindCells` whenever it is shown,
 * since hiding disposes the cell views. After that, changes in the inventories lead to
 * `UpdateCellsInfo`.
 */
using Murvel.Client.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The window of a craftsman, into whose cells the player puts items. What lies there is saved.</summary>
public abstract class ArtisanDialog<TContext> : BackpackDialog<TContext> where TContext : ArtisanDialogContext
{
    [Authored] protected Text _hint;
    [Authored] protected Image _readyImage;
    [Authored] private LootTitleController _regularTitle;
    [Authored] private Text _ownerLabel;
    [Authored] private Image _panelImage;

    /// <summary>In the order of the craftsman's cells.</summary>
    protected abstract IReadOnlyList<InventoryCellController> Cells { get; }

    protected void ShowTitle(string headerTerm, string descriptionTerm, string sprite, string panelSprite)
    {
        _panelImage.SetSprite(panelSprite);
        _regularTitle.Show(headerTerm.ToLocalized(), sprite, descriptionTerm);
        _ownerLabel.SetTerm(Context.OwnerName);
    }

    protected void BindCells(IInventories inventories, Func<IInventoryCell, IStackValidator> createValidator)
    {
        // Views and cells are paired by position in the first inventory part, so the order of
        // `Cells` decides which view shows which cell. Whatever has no partner is left out.
        foreach (var (view, cell) in Cells.Zip(inventories.InventoryParts[0].Cells))
            view.Init(_manager, inventories, cell, createValidator(cell));
        WhenChanged(inventories, UpdateCellsInfo);
    }

    protected void ShowReady(bool isReady) => _readyImage.SetAlpha(isReady ? 1 : 0.2f);

    protected abstract void UpdateCellsInfo();

    protected override void OnHide()
    {
        base.OnHide();
        DisposeCells();
    }

    private void DisposeCells()
    {
        foreach (var cell in Cells)
            cell.Dispose();
    }
}
