/*
 * Keeps a HUD button in step with the reward calendar: changes of the calendar or of VIP recompute
 * its visibility and mark. Unlocking is tried on subscribing and again after each completed quest
 * until the calendar is enabled.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Platform.Routines;

namespace Murvel.Client.Shop;

/// <summary>Opens the calendar while it runs, and has a mark when something can be claimed. It is what unlocks the calendar.</summary>
public sealed class RewardCalendarHudButtonController : HudButtonController
{
    private RewardCalendarModel Model => Player.RewardCalendar;

    protected override void Subscribe()
    {
        Listen(World.QuestSystem, nameof(QuestSystem.OnQuestCompleted), (Quest _) => OnQuestCompleted());
        Listen(Model, nameof(Model.OnChanged), UpdateState);
        Listen(Player.Vips.Global, nameof(VipModel.OnActiveChanged), UpdateState);
        // The listeners are attached first, so a change raised by unlocking already reaches
        // UpdateState.
        Model.Unlock();
    }

    protected override void UpdateState()
    {
        SetWanted(Model.IsEnabled() && !Model.IsFinished());
        SetNotification(Model.HasClaimableReward(), 0);
    }

    protected override void OnButtonClick() => Manager.DialogsManager.Get<RewardCalendarDialog>()?.Show();

    private void OnQuestCompleted()
    {
        if (Model.IsEnabled())
            return;
        Model.Unlock();
        // Given the early return above, this is true only for the quest that enabled the calendar,
        // so the dialog opens by itself just then.
        if (Model.IsEnabled())
            OnButtonClick();
    }
}
