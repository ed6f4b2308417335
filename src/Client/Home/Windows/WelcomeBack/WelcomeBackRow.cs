/*
 * Shows one list of entries as cells under a count, and passes the doubling on to them. Init
 * creates the cell list that Show fills and AnimateDoubling walks, so it must come first.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>One list of the report; it hides when it has nothing.</summary>
public sealed class WelcomeBackRow : ControllerBase
{
    [Authored] private Text _label;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private WelcomeBackItemController _itemPrefab;
    [Authored] private SceneObject _emptyCells;

    private InstantiableUiList<WelcomeBackItemController> _cells = null!;

    public void Init(GameManager manager) => _cells = new(_itemPrefab, _itemsRoot, manager);

    public void Show(IReadOnlyList<AfkItemInfo> entries)
    {
        Owner.SetActive(entries.Count > 0);
        _label.SetNumber(entries.Count);
        // A cell takes its picture and tooltip from the stack or the building, so an entry with
        // neither can't be drawn and is left out.
        _cells.Fill(entries.Where(static entry => entry is not { Stack: null, Building: null }), static (cell, entry) => cell.Setup(entry));
    }

    /// <summary>Room for as much again.</summary>
    public void ShowEmptyCells(bool isShown) => _emptyCells.SetActive(isShown);

    public void AnimateDoubling()
    {
        // Cells that are out of sight are passed over, so the count runs only where the player can
        // see it.
        foreach (var cell in _cells.Where(static cell => cell.Owner.ActiveInTree))
            cell.AnimateDoubling();
    }
}
