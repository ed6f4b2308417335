/*
 * Drives the story pass on top of a general BattlepassModel, which holds the level, score and task
 * group. PrepareAndRegisterBattlepass brings saved state up to date when a location starts, and
 * UpdateTasks then fills the group for the current level. SyncTasksWithBattlepassScore derives the
 * score from the collected tasks, or gains a level when none is left. The level is read afresh
 * from BattlepassModel, so a step that raises it affects the steps after it.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Story;

/// <summary>The story pass: keeps the tasks of the current level in its one group, and levels up when all are collected.</summary>
public sealed class BattlepassStoryModel
{
    public const string TaskGroupName = "main";

    private readonly BattlepassStoryData _data;
    private readonly World _world;

    public BattlepassStoryModel(BattlepassStoryDescription description, BattlepassStoryData data, World world)
    {
        Description = description;
        _data = data;
        _world = world;
        BattlepassModel = new BattlepassModel(description.Battlepass, data.Battlepass, world);
        BattlepassModel.OnLevelCompleted += OnLevelCompleted;
    }

    public BattlepassStoryDescription Description { get; }

    public BattlepassModel BattlepassModel { get; }

    /// <summary>Null until the first update.</summary>
    public BattlepassTaskGroupModel? TaskGroup => BattlepassModel.TaskGroups.GetValueOrDefault(TaskGroupName);

    private int Level => BattlepassModel.Level;

    /// <summary>Runs at every start of a location.</summary>
    public void PrepareAndRegisterBattlepass()
    {
        // Comes first because the reward and task lookups below depend on the level.
        if (Level < 1)
            BattlepassModel.SetLevel(1, null);
        // Any difference triggers the reset, a lower number included. Storing the new index
        // afterwards keeps it from running again at the next start.
        if (_data.CollectedLevelsProgressIndex != Description.CollectedLevelsProgressIndex)
        {
            GameLog.Info(
                $"[BattlepassStoryModel] Resetting collected levels: Data ({_data.CollectedLevelsProgressIndex}) "
                + $"!= Description ({Description.CollectedLevelsProgressIndex})");
            BattlepassModel.LevelRewards.ResetCollectedLevelsWithoutT0();
            _data.CollectedLevelsProgressIndex = Description.CollectedLevelsProgressIndex;
        }
        if (Level == 1)
            BattlepassModel.Levels.GetLevel(1).CollectRewards(null, onlyServerRewards: false, preview: false);
        // Catches up a level whose tasks were collected without the score following. The last task
        // only names the analytics source; the score comes from all tasks of the level. Without a
        // task group this does nothing.
        if (Description.TasksByLevel.TryGetValue(Level, out var tasks))
            SyncTasksWithBattlepassScore(tasks[^1]);
        AutoClaimHiddenLevelTasksOnLoad();
        _world.BattlepassSystem.Battlepasses.RegisterIfNotExists(BattlepassModel);
    }

    /// <summary>Replaces the tasks of other levels by those of the current one.</summary>
    public void UpdateTasks()
    {
        var group = BattlepassModel.AddTaskGroup(TaskGroupName);
        // Backwards, so that a removal doesn't shift the indexes still to be visited.
        for (int i = group.Tasks.Count - 1; i >= 0; i--)
        {
            (string id, var task) = group.Tasks.GetAt(i);
            if (task.Description.BattlepassLevel != Level)
                group.RemoveTask(id);
        }
        // Only tasks of this level are left in the group, so equal counts mean that none is
        // missing.
        if (!Description.TasksByLevel.TryGetValue(Level, out var tasks) || tasks.Count == group.Tasks.Count)
            return;
        // Tasks already in the group are skipped by AddTask and keep their progress; order 0
        // leaves each at its place in the table.
        foreach (var task in tasks)
            group.AddTask(task.Id, 0);
        if (Description.Levels.GetValueOrDefault(Level) is { IsHidden: false })
            _world.BattlepassSystem.PinnedTask.FallbackPin();
    }

    /// <summary>Sets the score from the collected tasks of the current level; the last one completes the level.</summary>
    public void SyncTasksWithBattlepassScore(BattlepassTaskDescription task)
    {
        if (GetTaskCountToLevelUp(Level, out int all) is not { } left)
            return;
        // The level is gained directly because the shares may not add up to its cost: three tasks
        // for 100 points give 33 each, 99 together.
        if (left == 0)
        {
            BattlepassModel.GainLevel(1, task.GetCollectRewardAnalytics());
            return;
        }
        // Computed from the level's base instead of added to the old score, so a repeated call
        // gives the same result. With base 300, a share of 33 and two of three tasks collected,
        // the score is 366.
        int score = BattlepassModel.Progression.GetScoreByLevel(Level) + Description.GetScorePerTask(Level) * (all - left);
        BattlepassModel.SetScore(score, task.GetCollectRewardAnalytics());
    }

    /// <summary>How many tasks of the level aren't collected; null for a level without tasks.</summary>
    public int? GetTaskCountToLevelUp(int battlepassLevel, out int allTasksCountInLevel)
    {
        allTasksCountInLevel = 0;
        if (TaskGroup is not { } group || !Description.TasksByLevel.TryGetValue(battlepassLevel, out var tasks))
            return null;
        allTasksCountInLevel = tasks.Count;
        // A task missing from the group counts as not collected.
        return tasks.Count(task => group.Tasks.GetValueOrDefault(task.Id) is not { IsRewardCollected: true });
    }

    /// <summary>For behaviour scripts; the tasks of passed levels count as completed and collected.</summary>
    public bool CheckBehaviourTaskStatus(BattlepassTaskDescription taskDescription, BattlepassTaskStatus checkStatus)
    {
        // A task of a later level matches no status, not even Active.
        if (taskDescription.BattlepassLevel != Level)
            return taskDescription.BattlepassLevel < Level && checkStatus != BattlepassTaskStatus.Active;
        return TaskGroup?.Tasks.GetValueOrDefault(taskDescription.Id)?.HasStatus(checkStatus) ?? false;
    }

    private void AutoClaimHiddenLevelTasksOnLoad()
    {
        // The filter below runs lazily between collections, so the local keeps it on one level
        // even if Level moves meanwhile.
        int level = Level;
        if (TaskGroup is not { } group || !BattlepassModel.Levels.GetLevel(level).IsHidden)
            return;
        foreach (var task in group.Tasks.Values.Where(task => task.Description.BattlepassLevel == level && task.IsCompleted))
            task.CollectReward();
    }

    private void OnLevelCompleted(int level)
    {
        _world.Player.Recipes.LearnRecipesIfPossible();
        _world.Player.DayNightTime.SetLevel(level);
    }
}
