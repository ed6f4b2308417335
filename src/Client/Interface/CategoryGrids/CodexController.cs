/*
 * Fills one grid per category and keeps the selection the same across them. Init must come first,
 * as it makes the list that all else uses. A choice rises from cell to grid to OnSelected, which
 * marks the cells and then tells listeners.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A collection as a list of categories, each a grid of cells, with one item selected. Its template is "kit/Categories".</summary>
public sealed class CodexController : ControllerBase
{
    [Authored] private SceneObject _gridRoot;
    [Authored] private ScrollView _scrollRect;
    [Authored] private CodexGridController _gridPrefab;

    private SelectableUiList<CodexGridController, ICodexItem> _grids = null!;

    public event Action<ICodexItem>? Selected;

    public void Init(GameManager manager)
    {
        _grids = new(_gridPrefab, _gridRoot, manager);
        Listen(_grids, nameof(_grids.Selected), OnSelected);
    }

    public void Dispose()
    {
        EndListening();
        _grids.Dispose();
    }

    /// <summary>Selects the first item.</summary>
    public void Show(IReadOnlyList<CodexCategory> categories)
    {
        // Cells let go of their old items first, since showing a new item overwrites the old one
        // without unsubscribing.
        Hide();
        _grids.Fill(categories, static (grid, category) => grid.Show(category));
        _grids.FirstOrDefault()?.FirstSelection();
    }

    public void Hide()
    {
        foreach (var grid in _grids)
            grid.Hide();
    }

    /// <summary>Scrolls to it, too. An unknown id changes nothing.</summary>
    public void Select(string id)
    {
        if (Find(id) is not { Model: { } item } cell)
            return;
        OnSelected(item);
        Run(_scrollRect.FocusItemVertical((Rect)cell.Transform));
    }

    public CodexGridItemController? Find(string id) => _grids.Select(grid => grid.Find(id)).FirstOrDefault(static cell => cell is not null);

    private void OnSelected(ICodexItem item)
    {
        // Grids without the item are told too, so that a cell selected earlier in another category
        // loses its mark.
        foreach (var grid in _grids)
            grid.SetSelected(item);
        Selected?.Invoke(item);
    }
}
