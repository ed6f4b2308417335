/*
 * Gives a workbench to the one panel that suits its type and keeps the others off. SetWorkbench
 * leads to Refresh, which picks the active panel and binds it; SetRecipe reaches only that one, so
 * a recipe set while none is active is dropped.
 */
using Murvel.Model.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>Shows the panel that belongs to a workbench's kind.</summary>
public sealed class WorkbenchPanelsController : WorkbenchPart
{
    [Authored] private WorkbenchQueuePanelController _workbenchQueuePanelController;
    [Authored] private FieldPanelController? _fieldPanelController;
    [Authored] private ShedPanelController? _shedPanelController;

    private WorkbenchPanelControllerBase? _activeController;

    public WorkbenchQueuePanelController WorkbenchQueuePanelController => _workbenchQueuePanelController;

    private WorkbenchPanelControllerBase?[] Panels => [_workbenchQueuePanelController, _fieldPanelController, _shedPanelController];

    public void SetRecipe(RecipeDescription? recipe) => _activeController?.SetRecipe(recipe);

    protected override void OnInit()
    {
        foreach (var panel in Panels)
            panel?.Init(Manager);
    }

    protected override void Refresh()
    {
        // With no building the last arm matches too: the queue panel becomes active and is handed
        // null while the owner is off.
        _activeController = Building?.Workbench switch
        {
            FieldWorkbench => _fieldPanelController,
            ShedWorkbench => _shedPanelController,
            _ => _workbenchQueuePanelController,
        };
        Owner.SetActive(Building is not null);
        foreach (var panel in Panels)
            panel?.Owner.SetActive(panel == _activeController);
        _activeController?.SetWorkbench(Location, Building);
    }

    protected override void OnHide()
    {
        // SetWorkbench hides first, so the former panel loses its listeners before Refresh picks
        // another. The panels aren't in Parts, so the base class won't hide them.
        _activeController?.Hide();
        _activeController = null;
    }
}
