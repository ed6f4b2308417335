/*
 * Takes one craft at a time off the entry that the queue controller has selected. Refresh decides
 * whether the button shows and whether it is blocked, after a change in production or a new
 * selection. Cancel asks the model for a refusal before it changes the queue.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Takes one craft of the selected entry back, and refunds its ingredients.</summary>
public sealed class WorkbenchCancelCraftController : WorkbenchPart
{
    [Authored] private Button _button;
    [Authored] private WorkbenchCraftQueueController _craftQueue;

    protected override void OnInit() => OnClick(_button, Cancel);

    protected override void OnBind()
    {
        FollowProduction();
        Follow(_craftQueue, nameof(_craftQueue.QueueItemSelected), Refresh);
    }

    protected override void Refresh()
    {
        Owner.SetActive(
            Regular is { Description.IdleBehaviour: false, CraftQueue.Count: > 0 } and not (IncubatorWorkbench or RecycleWorkbench)
            && !World.Tutorial.TutorialUi.DialogButtonsHidden);
        // The first entry can be cancelled only while the workbench is producing or repeating. One
        // further back, at index 1 or more, hasn't had its turn and can be cancelled regardless.
        var canCancel = Regular is { } workbench
            && (workbench.IsProducing() || workbench.AutoRepeat || _craftQueue.GetSelectedItemIndex() > 0);
        _button.SetBlocked(canCancel ? null : "ui_workbench_blocked_finished".ToLocalized());
    }

    private void Cancel()
    {
        var index = _craftQueue.GetSelectedItemIndex();
        if (Regular is not { } workbench)
            return;

        // The selected index falls back to 0, so with an empty queue 0 >= 0 holds and this branch
        // keeps the removal from running.
        if (index >= workbench.CraftQueue.Count)
            Manager.Stage.Log.Error("CraftQueue is empty");
        else if (!Refuses(workbench.CheckRemoveFromCraftQueue(Storage, index)))
            workbench.RemoveFromCraftQueue(Storage, index, wholeStack: false);
    }
}
