using Murvel.Client.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The window of a craftsman, into whose cells the player puts items. What lies there is saved.</summary>
public abstract class ArtisanDialog<TContext> : BackpackDialog<TContext> where TContext : ArtisanDialogContext
{
    /// <summary>In the order of the craftsman's own.</summary>
    [Authored] protected InventoryCellController[] _cells;

    [Authored] protected Text _hint;
    [Authored] protected Image _readyImage;
    [Authored] private LootTitleController _regularTitle;
    [Authored] private Text _ownerLabel;
    [Authored] private Image _panelImage;

    protected void ShowTitle(string headerTerm, string descriptionTerm, string sprite, string panelSprite)
    {
        _panelImage.SetSprite(panelSprite);
        _regularTitle.Show(headerTerm.ToLocalized(), sprite, descriptionTerm);
        _ownerLabel.SetTerm(Context.OwnerName);
    }

    /// <param name="inventories">The craftsman's.</param>
    /// <param name="order">The number of the cell that each view shows.</param>
    /// <param name="canDrop">Whether a stack may go into a cell.</param>
    protected void BindCells(IInventories inventories, ReadOnlySpan<int> order, Func<IInventoryStack, IInventoryCell, bool> canDrop)
    {
        for (var i = 0; i < _cells.Length; i++)
        {
            var cell = inventories.InventoryParts[0].Cells[order[i]];
            _cells[i].Init(_manager, inventories, cell, new CellValidator(cell, canDrop));
        }

        WhenChanged(inventories, UpdateCellsInfo);
        UpdateCellsInfo();
    }

    protected void ShowReady(bool isReady) => _readyImage.SetAlpha(isReady ? 1 : 0.2f);

    protected abstract void UpdateCellsInfo();

    protected override void OnHide()
    {
        base.OnHide();
        foreach (var cell in _cells)
            cell.Dispose();
    }

    private sealed class CellValidator(IInventoryCell cell, Func<IInventoryStack, IInventoryCell, bool> canDrop) : IStackValidator
    {
        public bool IsStackValid(IInventoryStack? stack) => stack is null || canDrop(stack, cell);
    }
}
