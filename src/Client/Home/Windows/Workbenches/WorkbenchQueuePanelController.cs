using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A workbench's worker and queue, with the buttons that act on that.</summary>
public sealed class WorkbenchQueuePanelController : WorkbenchPanelControllerBase
{
    [Authored] private WorkbenchCraftQueueController _craftQueueController;
    [Authored] private WorkbenchTakeCraftResultController _takeCraftResultController;
    [Authored] private WorkbenchPart _cancelCraftController;
    [Authored] private WorkbenchSkipProductionController _skipProductionController;
    [Authored] private WorkerAssignmentPanelController? _workerAssignmentPanel;
    [Authored] private WorkbenchWorkItemController? _workItem;

    public WorkbenchCraftQueueController CraftQueueController => _craftQueueController;

    protected override WorkbenchPart?[] Parts =>
    [
        _craftQueueController, _takeCraftResultController, _cancelCraftController, _skipProductionController, _workerAssignmentPanel,
        _workItem,
    ];
}
