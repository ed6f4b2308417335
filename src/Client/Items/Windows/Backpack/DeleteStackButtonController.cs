/*
 * Decides whether the selected stack may be deleted, asks the player and then discards it. The
 * answer comes later through a callback, so Delete repeats the checks of GetRefusal against the
 * selection of that moment.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>Throws the selected stack away, after asking.</summary>
public sealed class DeleteStackButtonController : StackButtonController
{
    protected override string? GetRefusal()
    {
        if (Usable is not { Item: var item } selection)
            return NothingSelected;
        // Quest items, and those the tutorial protects, are refused before the cell is even looked
        // at.
        var isNeeded = item.IsQuestItem || Manager.RunningWorld.Tutorial.TutorialUi.CheckStackDeleteBlocked(item.Id);
        if (isNeeded)
            return "ui_stack_blocked_needed";
        // A cell that doesn't allow removal and one that is locked give the same reason.
        return selection.Cell.CheckRemove(null) && !selection.Cell.CheckLocked() ? null : "ui_stack_blocked_in_use";
    }

    protected override void Act()
    {
        if (Usable is not { } selection)
            return;
        Manager.SoundManager.PlaySound(UiSounds.RemoveButtonClick);
        Manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowConfirmDelete(() => Delete(selection));
    }

    private void Delete(Selection asked)
    {
        // Only the stack that the question was about, and only if it may still go.
        if (Usable?.Stack != asked.Stack || GetRefusal() is not null)
            return;

        // Tracked while the stack is still in its cell. The selection then moves on to a slot near
        // the emptied one.
        Manager.BattleController?.BattleAnalytics?.TrackStackRemovedByPlayer(asked.Stack);
        PlayerCharacter.Discard(asked.Cell);
        InventorySlotsController.SelectClosestSlot(asked.View, Manager);
    }
}
