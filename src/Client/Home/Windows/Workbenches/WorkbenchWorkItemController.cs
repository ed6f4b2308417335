/*
 * Shows the icon of the work that the workbench's description names, and is off when it names
 * none. The tooltip's handlers switch the badge between its selected and deselected look; Refresh
 * leaves that look alone. Init has to come before them, as it stores the colour to return to.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The badge of the kind of work that a workbench needs. Its tooltip lists the workers who know it.</summary>
public sealed class WorkbenchWorkItemController : WorkbenchPart, ITooltipInfoProvider, ITooltipShowHandler, ITooltipHideHandler
{
    [Authored] private Image _icon;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private SceneObject _selectedState;
    [Authored] private SceneObject _deselectedState;
    [Authored] private Color _selectedIconColor;

    private Color _defaultIconColor;

    private WorkTaskDescription? Work => Building?.Workbench.Description.WorkTask;

    public ITooltipModel? GetTooltipModel() =>
        Work is { } work ? PetWorkTasksTooltipModelBuilder.BuildForPetConsoleSkillPanel(work, World) : null;

    public void OnTooltipShown()
    {
        Manager.SoundManager.PlayClickSound();
        SetSelected(true);
    }

    public void OnTooltipHidden() => SetSelected(false);

    /// <summary>
    /// Read before a selection can tint the icon. Read while selected, it would store the selected
    /// colour, and deselecting would no longer change it back.
    /// </summary>
    protected override void OnInit() => _defaultIconColor = _icon.Color;

    /// <summary>
    /// OnBind isn't overridden, so nothing is followed: the badge changes only when a workbench is
    /// set.
    /// </summary>
    protected override void Refresh()
    {
        Owner.SetActive(Work is not null);
        _icon.SetSprite(Work?.View.Icon);
    }

    private void SetSelected(bool isSelected)
    {
        _selectionFrame.SetActive(isSelected);
        _selectedState.SetActive(isSelected);
        _deselectedState.SetActive(!isSelected);
        _icon.Color = isSelected ? _selectedIconColor : _defaultIconColor;
    }
}
