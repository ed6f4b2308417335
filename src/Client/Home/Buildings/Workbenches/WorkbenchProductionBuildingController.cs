using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A workbench that shows a piece of work while it has orders.</summary>
public class WorkbenchProductionBuildingController : WorkbenchBuildingController
{
    [Authored] private SceneObject? _workObjectRoot;

    /// <summary>Waiting for room counts as working.</summary>
    public bool IsWorking() => IsAttached
        && Workbench is { CraftQueue.Count: > 0, StopReason: WorkbenchStopReason.None or WorkbenchStopReason.NoFreeSpace };

    protected override void OnInitView() => _workObjectRoot?.SetActive(false);

    protected override void OnWorkbenchWorkingStatusChanged(BaseWorkbench workbench) => _workObjectRoot?.SetActive(IsWorking());
}
