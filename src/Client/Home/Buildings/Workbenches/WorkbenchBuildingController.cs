/*
 * Binds a building on the scene to its workbench model. Three workbench events lead to
 * UpdateWorkbenchState, which sets the marker and then calls the hook
 * OnWorkbenchWorkingStatusChanged, where subclasses redraw their own parts. The authored effects
 * run apart from that: they are initialised on attach, switched when workers come or go, and
 * disposed with the building.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>
/// Keeps a building's marker and looks in step with its workbench. The <see cref="WorkbenchesController"/> advances that.
/// </summary>
public class WorkbenchBuildingController : BuildingController
{
    [Authored] private WorkbenchEffectControllerBase[] _workbenchEffectControllers = [];

    public override string ControllerTag => "workbench";

    /// <summary>
    /// The cast throws for another kind of building, so this controller belongs only on workbench
    /// buildings.
    /// </summary>
    public WorkbenchBuildingModel WorkbenchBuilding => (WorkbenchBuildingModel)Building;

    public BaseWorkbench Workbench => WorkbenchBuilding.Workbench;

    public override void SetBroken(bool broken, bool onStart, bool blow)
    {
        base.SetBroken(broken, onStart, blow);
        // Breakage isn't among the events followed in OnAttach, so the hook is called by hand,
        // after the base has applied the new state.
        OnWorkbenchWorkingStatusChanged(Workbench);
    }

    protected override void OnAttach()
    {
        Listen(Workbench, nameof(Workbench.StopReasonChanged), UpdateWorkbenchState);
        Listen(Workbench, nameof(Workbench.Changed), UpdateWorkbenchState);
        Listen(Workbench, nameof(Workbench.CraftQueueChanged), UpdateWorkbenchState);
        foreach (var effect in _workbenchEffectControllers)
            effect.Init();
    }

    protected override void OnWorkerWasAdded(Vector3 position, bool added)
    {
        base.OnWorkerWasAdded(position, added);
        // The effects follow whether the building has work with workers now, not the added flag:
        // one worker leaving needn't stop them.
        foreach (var effect in _workbenchEffectControllers)
            effect.Activate(Building.HasWorkWithWorkers);
    }

    protected override void OnDispose()
    {
        foreach (var effect in _workbenchEffectControllers)
            effect.Dispose();
    }

    /// <summary>Anything about the workbench may have changed. It is first called before <see cref="OnAttach"/>.</summary>
    protected virtual void OnWorkbenchWorkingStatusChanged(BaseWorkbench workbench)
    {
    }

    private void UpdateWorkbenchState(BaseWorkbench workbench)
    {
        SetMarker();
        OnWorkbenchWorkingStatusChanged(workbench);
    }
}
