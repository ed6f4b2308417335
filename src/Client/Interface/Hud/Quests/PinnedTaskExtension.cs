using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Pets;
using Murvel.Model.Core;
using Murvel.Model.Story;

namespace Murvel.Client.Interface;

/// <summary>What the views of the pinned task have in common.</summary>
public static class PinnedTaskExtension
{
    /// <summary>Of quests, of the tasks of all passes, and one for what the diary holds.</summary>
    public static int CountWaitingRewards(this World world) =>
        world.QuestSystem.GetActiveQuests().Count(static quest => quest is { IsComplete: true, IsRewardCollected: false })
        + world.BattlepassSystem.Battlepasses.Battlepasses.Values.Sum(static pass => pass.GetNotifyCount())
        + (world.Player.SettlerDiary is { IsOpen: true } diary && diary.HasRewardsToCollect(checkInventorySpace: false) ? 1 : 0);

    /// <summary>
    /// The Log comes before the quest book while one of its rewards is waiting, and any other pass if nothing is pinned.
    /// </summary>
    public static void OpenPinnedTask(this GameManager manager)
    {
        var passes = manager.RunningWorld.BattlepassSystem;
        var passId = passes.PinnedTask switch
        {
            { Task: not null } => passes.LastViewedBattlepassId,
            _ when passes.PinnedTask.FindLogTask() is { IsCompleted: true } finished => finished.Battlepass.Description.Id,
            _ when passes.BattlepassStory.BattlepassModel is var log && log.GetNotifyCount() > 0 => log.Description.Id,
            { Quest: null } => passes.Battlepasses.Battlepasses.Values.FirstOrDefault(static pass => pass.GetNotifyCount() > 0)?.Description.Id,
            _ => null,
        };
        manager.DialogsManager.ShowFullscreenDialog(passId is null ? new QuestBookDialogContext() : new BattlepassDialogContext(passId));
    }

    /// <summary>Leaves the present window for the one in which the pin is done, or for the game.</summary>
    public static void GoOnWithPinnedTask(this GameManager manager)
    {
        var pinned = manager.RunningWorld.BattlepassSystem.PinnedTask;
        var window = pinned.FindWindow();
        manager.DialogsManager.CloseAllDialogs();
        if (window == PinnedTaskWindow.Builder)
            manager.OpenBuilderFor(pinned.FindBuildingToPlace());
        else if (window == PinnedTaskWindow.Journal)
            manager.OpenPinnedTask();
        else if (ContextOf(window) is { } context)
            manager.DialogsManager.ShowFullscreenDialog(context);
        else
            manager.BattleController?.PlayerController.PinnedTaskBehaviour?.PointOutLine();
    }

    private static DialogContext? ContextOf(PinnedTaskWindow window) => window switch
    {
        PinnedTaskWindow.Backpack => new StatsDialogContext("stats"),
        PinnedTaskWindow.Craft => new CraftDialogContext(),
        PinnedTaskWindow.Murvels => new StatsDialogContext(PetConsoleDialog.Id),
        _ => null,
    };
}
