using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The ground of a cell, and the frame that marks it as selected or as a place to drop.</summary>
public sealed class InventoryCellBackgroundController : ControllerBase
{
    [Authored] private SceneObject _selectionHighlight;
    [Authored] private SceneObject _blockedMark;
    [Authored] private SceneObject _brokenMark;
    [Authored] private Color _activeColor;
    [Authored] private Color _inactiveColor;
    [Authored] private Color _brokenColor;
    [Authored] private Color _backpackColor;
    [Authored] private Color _blockedColor;

    private bool _isSelected;
    private bool _isHighlighted;

    public void SetSelected(bool isSelected) => _selectionHighlight.SetActive((_isSelected = isSelected) || _isHighlighted);

    public void SetHighlighted(bool isHighlighted) => _selectionHighlight.SetActive((_isHighlighted = isHighlighted) || _isSelected);

    /// <param name="cell">Null while it can't be used.</param>
    /// <param name="isBackpack">The worn backpack gives the cell.</param>
    /// <param name="isValid">The open window accepts its stack.</param>
    public void UpdateVisual(IInventoryCell? cell, bool isBackpack, bool isValid)
    {
        _blockedMark.SetActive(cell is null);
        _brokenMark.SetActive(cell is { IsBroken: true });
        Get<Image>()?.Color = cell switch
        {
            null => _blockedColor,
            _ when isBackpack => _backpackColor,
            _ when !isValid => _inactiveColor,
            _ => cell.IsBroken ? _brokenColor : _activeColor,
        };
    }
}
