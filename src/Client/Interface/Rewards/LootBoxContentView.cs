/*
 * Wraps a list of tooltip cells that both loot box dialogs use, one cell for each line. The owner
 * calls Init once before Show or GetAnyItem, because the list doesn't exist until then, and
 * Dispose at the end.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A grid of what a reward may give, or gave. Its template is <c>rewards/LootBoxContent</c>.</summary>
public sealed class LootBoxContentView : ControllerBase
{
    [Authored] private SceneObject _itemsRoot;
    [Authored] private TooltipItemCell _itemPrefab;

    private InstantiableUiList<TooltipItemCell> _items = null!;

    public void Init(GameManager manager) => _items = new(_itemPrefab, _itemsRoot, manager);

    public void Dispose() => _items.Dispose();

    public void Show(IEnumerable<SingleRewardInfo> lines) => _items.Fill(lines, static (cell, line) => cell.Show(line));

    /// <summary>
    /// Null when the grid is empty, so callers must allow for nothing to select.
    /// </summary>
    public TooltipItemCell? GetAnyItem() => _items.FirstOrDefault();
}
