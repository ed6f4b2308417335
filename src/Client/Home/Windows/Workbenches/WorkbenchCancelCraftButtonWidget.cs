/*
 * Removes the selected job from the queue once the player has confirmed it. The queue controller
 * says which entry is selected, and its event and the production refresh the button. Ask checks
 * with the model before it opens the question, and Remove looks the job up and checks again,
 * because the queue runs on meanwhile.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Home;

/// <summary>Takes the item of the selected job back, after asking.</summary>
public sealed class WorkbenchCancelCraftButtonWidget : WorkbenchPart
{
    [Authored] private Button _button;
    [Authored] private WorkbenchCraftQueueController _craftQueue;

    private CraftQueueItemData? Selected => Regular?.GetItem(_craftQueue.GetSelectedItemIndex());

    protected override void OnInit() => OnClick(_button, Ask);

    protected override void OnBind()
    {
        FollowProduction();
        Follow(_craftQueue, nameof(_craftQueue.QueueItemSelected), Refresh);
    }

    protected override void Refresh()
    {
        // An entry with more than one craft left, or with none, hides the button.
        Owner.SetActive(Selected is { Amount: 1 });
        _button.SetBlocked(IsNear ? null : "ui_craft_can_not_craft_need_home_location".ToLocalized());
    }

    private void Ask()
    {
        if (Selected is not { } job || Regular is not { } workbench)
            return;
        if (Refuses(workbench.CheckRemoveFromCraftQueue(Storage, _craftQueue.GetSelectedItemIndex())))
            return;
        Manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowYesNo(
            "ui_workbench_remove_recipe_from_queue_without_fuel_confirm_header",
            "ui_workbench_remove_recipe_from_queue_without_fuel_confirm_message", () => Remove(job));
    }

    /// <summary>The queue has gone on while the question was open: the job may have moved up, or be done.</summary>
    private void Remove(CraftQueueItemData job)
    {
        // The job is found by the entry and not by its old index, which could now point to another
        // job. If it has left the queue, IndexOf gives -1 and nothing is removed.
        if (job.Amount > 0 && Regular is { } workbench && workbench.CraftQueue.ToList().IndexOf(job) is >= 0 and var index
            && !Refuses(workbench.CheckRemoveFromCraftQueue(Storage, index)))
            workbench.RemoveFromCraftQueue(Storage, index, wholeStack: false);
    }
}
