/*
 * Matches a pool of dots to the open augmentation cells of the workbench and colours them by
 * rarity, or with _empty where a cell holds nothing. Refresh redoes this from the current model,
 * and without a regular workbench it asks for zero dots.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Pools;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>A dot for each augmentation slot of a workbench, in the colour of what it holds.</summary>
public sealed class WorkbenchAugmentationsMiniPanelController : WorkbenchPart
{
    [Authored] private Image _itemPrefab;
    [Authored] private Color _empty;

    private readonly List<Image> _items = [];

    protected override void Refresh()
    {
        // Cells beyond the description's slot count are left out.
        var cells = Regular?.AugmentationInventories.Cells.Take(Regular.Description.AugmentationSlotsCount).ToList() ?? [];
        _items.PreparePrefabsCountIfNeeded(cells.Count, _itemPrefab, Owner);
        foreach (var (index, cell) in cells.Index())
            _items[index].Color = cell.Stack is { } stack ? ItemColors.Of(stack.GetDescription().Rarity, Stage) : _empty;
    }
}
