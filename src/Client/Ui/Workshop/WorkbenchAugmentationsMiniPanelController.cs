namespace Murvel.Client.Ui.Workshop;

/// <summary>A dot for each augmentation slot of a workbench, in the colour of what it holds.</summary>
public sealed class WorkbenchAugmentationsMiniPanelController : WorkbenchPart
{
    [Authored] private Image _itemPrefab;
    [Authored] private Color _empty;

    private readonly List<Image> _items = [];

    protected override void Refresh()
    {
        var cells = Regular?.AugmentationInventories.Cells.Take(Regular.Description.AugmentationSlotsCount).ToList() ?? [];
        _items.PreparePrefabsCountIfNeeded(cells.Count, _itemPrefab, Owner);
        foreach (var (index, cell) in cells.Index())
            _items[index].Color = cell.Stack is { } stack ? ItemColors.Of(stack.GetDescription().Rarity, Stage) : _empty;
    }
}
