using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Story;

namespace Murvel.Client.Interface;

/// <summary>What the views of the pinned task have in common.</summary>
public static class PinnedTaskExtension
{
    /// <summary>Of quests and of the tasks of all passes.</summary>
    public static int CountWaitingRewards(this World world) =>
        world.QuestSystem.GetActiveQuests().Count(static quest => quest is { IsComplete: true, IsRewardCollected: false })
        + world.BattlepassSystem.Battlepasses.Battlepasses.Values.Sum(static pass => pass.GetNotifyCount());

    /// <summary>Opens the pass that was looked at last while a pass's task is pinned, else the quest book.</summary>
    public static void OpenPinnedTask(this GameManager manager)
    {
        var passes = manager.RunningWorld.BattlepassSystem;
        manager.DialogsManager.ShowFullscreenDialog(
            passes.PinnedTask.Task is null ? new QuestBookDialogContext() : new BattlepassDialogContext(passes.LastViewedBattlepassId));
    }
}
