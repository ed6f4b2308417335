/*
 * One row of the sort panel: Setup gives it a sort order and its looks, and a click on its button
 * raises Selected with that order. The row sorts nothing itself.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>One order in the vault's menu.</summary>
public sealed class PetVaultSortButtonPanelItemController : HudPart, ISelectableUiElement<string>
{
    [Authored] private Button _sortButton;
    [Authored] private SceneObject _selectionPanel;
    [Authored] private Text _textLabel;
    [Authored] private Image _icon;
    [Authored] private Image _arrow;
    [Authored] private Color _defaultColor;
    [Authored] private Color _selectedColor;

    private string _sortType = "";

    public event Action<string>? Selected;

    public void Setup(string sortType, string arrow, bool isSelected)
    {
        _sortType = sortType;
        _icon.SetSprite(PetListSortExtensions.GetIcon(sortType));
        _textLabel.Term = PetListSortExtensions.GetTerm(sortType);
        _arrow.SetSprite(arrow);
        // Set both ways, since the same row can be set up again after another order was picked.
        _selectionPanel.SetActive(isSelected);
        _textLabel.Color = _icon.Color = isSelected ? _selectedColor : _defaultColor;
    }

    /// <summary>
    /// The lambda reads _sortType at the click, so this one subscription stays right however often
    /// Setup changes the order.
    /// </summary>
    protected override void OnInit() => Listen(_sortButton, nameof(Button.Clicked), () => Selected?.Invoke(_sortType));
}
