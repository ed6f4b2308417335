/*
 * Spreads one workbench over the queue, the buttons and the worker displays by listing them as
 * Parts, which the base class inits, binds and hides together with this panel. In between it
 * watches a tutorial flag and binds the cancel part again when that flips.
 */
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

    /// <summary>A lesson can end, or begin, while the window is open.</summary>
    private bool _isCancelHidden;

    public WorkbenchCraftQueueController CraftQueueController => _craftQueueController;

    protected override WorkbenchPart?[] Parts =>
    [
        _craftQueueController, _takeCraftResultController, _cancelCraftController, _skipProductionController, _workerAssignmentPanel,
        _workItem,
    ];

    protected override void OnLateUpdate()
    {
        // The copy is left alone while there is no building, so a flip in that time is noticed
        // once one is set.
        if (Building is null || _isCancelHidden == World.Tutorial.TutorialUi.DialogButtonsHidden)
            return;
        _isCancelHidden = !_isCancelHidden;
        // SetWorkbench hides the part first, so binding it again doesn't double its listeners.
        _cancelCraftController.SetWorkbench(Location, Building);
    }
}
