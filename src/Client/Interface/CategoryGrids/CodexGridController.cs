/*
 * Shows one category's title and cells, and passes their choices upward. It marks nothing by
 * itself: Selected goes to the CodexController, which calls SetSelected on every grid in return.
 * Init must run before Show, and Dispose ends the listening before it disposes of the cells.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One category: its title over its cells.</summary>
public sealed class CodexGridController : ControllerBase, ISelectableUiElement<ICodexItem>
{
    [Authored] private Image _icon;
    [Authored] private Text _title;
    [Authored] private SceneObject _itemRoot;
    [Authored] private CodexGridItemController _itemPrefab;

    private SelectableUiList<CodexGridItemController, ICodexItem> _items = null!;

    public event Action<ICodexItem>? Selected;

    public void Init(GameManager manager)
    {
        _items = new(_itemPrefab, _itemRoot, manager);
        Listen(_items, nameof(_items.Selected), (ICodexItem item) => Selected?.Invoke(item));
    }

    public void Dispose()
    {
        EndListening();
        _items.Dispose();
    }

    public void Show(CodexCategory category)
    {
        _icon.Owner.SetActive(category.Icon.Length > 0);
        _icon.Sprite = Stage.Assets.GetSprite(category.Icon);
        _title.SetLocalizedText(category.GetTitleText());
        _items.Fill(category.Items, static (cell, item) => cell.Show(item));
    }

    /// <summary>Selects its first item, if it has any.</summary>
    public void FirstSelection()
    {
        // Raises the event as a click would, so the first item is marked by the same path as any
        // other.
        if (_items.FirstOrDefault()?.Model is { } first)
            Selected?.Invoke(first);
    }

    public void Hide()
    {
        foreach (var cell in _items)
            cell.Hide();
    }

    public void SetSelected(ICodexItem item)
    {
        // Compares references, not ids: an equal but separate item would not be marked. Cells that
        // don't match are set to false, which clears the old mark.
        foreach (var cell in _items)
            cell.SetSelected(cell.Model == item);
    }

    public CodexGridItemController? Find(string id) => _items.FirstOrDefault(cell => cell.Model?.Id == id);
}
