using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Pets;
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
