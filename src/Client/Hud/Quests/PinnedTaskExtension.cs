namespace Murvel.Client.Hud.Quests;

/// <summary>What the views of the pinned task have in common.</summary>
public static class PinnedTaskExtension
{
    /// <summary>Of quests, and of the tasks of all passes.</summary>
    public static int CountWaitingRewards(this World world) =>
        world.QuestSystem.GetActiveQuests().Count(static quest => quest is { IsComplete: true, IsRewardCollected: false })
        + world.BattlepassSystem.Battlepasses.Battlepasses.Values.Sum(static pass => pass.GetNotifyCount());

    public static void OpenPinnedTask(this GameManager manager)
    {
        var passes = manager.RunningWorld.BattlepassSystem;
        manager.DialogsManager.ShowFullscreenDialog(
            passes.PinnedTask.Task is null ? new QuestBookDialogContext() : new BattlepassDialogContext(passes.LastViewedBattlepassId));
    }
}
