using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The badge of the kind of work that a workbench needs. Its tooltip lists the workers who know it.</summary>
public sealed class WorkbenchWorkItemController : WorkbenchPart, ITooltipInfoProvider, ITooltipShowHandler, ITooltipHideHandler
{
    [Authored] private Image _icon;
    [Authored] private SceneObject _selectionFrame;

    private WorkTaskDescription? Work => Building?.Workbench.Description.WorkTask;

    public ITooltipModel? GetTooltipModel() =>
        Work is { } work ? PetWorkTasksTooltipModelBuilder.BuildForPetConsoleSkillPanel(work, World) : null;

    public void OnTooltipShown()
    {
        Manager.SoundManager.PlayClickSound();
        _selectionFrame.SetActive(true);
    }

    public void OnTooltipHidden() => _selectionFrame.SetActive(false);

    protected override void Refresh()
    {
        Owner.SetActive(Work is not null);
        _icon.SetSprite(Work?.View.Icon);
    }
}
