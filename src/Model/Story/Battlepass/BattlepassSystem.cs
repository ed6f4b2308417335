/*
 * Joins the story pass and the cyclic passes through one registry of running passes, which the
 * task system and the pinned task share. SetBattle brackets a location: it prepares the passes,
 * then starts the task system, and stops it at the end. Update lets the passes change their tasks
 * first and activates waiting tasks afterwards. Score from rewards and bought lines come in by
 * pass id, and a collected task is sent back to the pass that owns it.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Story;

/// <summary>Owns the story pass, the cyclic passes, their tasks and the pinned task.</summary>
public sealed class BattlepassSystem
{
    private readonly World _world;

    public BattlepassSystem(BattlepassesData data, World world)
    {
        _world = world;
        // The registry is created by its property initialiser, which runs before this
        // constructor's body, so it can be shared here and with the pinned task below.
        TaskSystem = new BattlepassTaskSystem(Battlepasses, world);
        // The story level is taken from the raw data because the story model is only built on the
        // next line, and a cyclic pass may need the level to repair a saved season.
        BattlepassCyclics = new BattlepassCyclicsModel(data.BattlepassCyclics, world, data.BattlepassStory.Battlepass.Level);
        BattlepassStory = new BattlepassStoryModel(world.References.BattlepassStory, data.BattlepassStory, world);
        PinnedTask = new PinnedTaskModel(data.PinnedTask, Battlepasses, world);
        LastViewedBattlepassId = BattlepassStory.Description.Id;
    }

    public event Action<BattlepassTaskModel>? OnTaskCompleted;

    public BattlepassTaskSystem TaskSystem { get; }

    public BattlepassesModel Battlepasses { get; } = new();

    public BattlepassCyclicsModel BattlepassCyclics { get; }

    public BattlepassStoryModel BattlepassStory { get; }

    public PinnedTaskModel PinnedTask { get; }

    /// <summary>The pass that the window showed last; not saved.</summary>
    public string LastViewedBattlepassId { get; private set; }

    /// <summary>Tasks count only between a location's start and its end.</summary>
    public void SetBattle(bool active)
    {
        if (!active)
        {
            TaskSystem.StopSystem();
            return;
        }
        // Passes are registered and their new tasks recalculated before the start, so the task
        // system begins with the list for this location.
        BattlepassStory.PrepareAndRegisterBattlepass();
        BattlepassCyclics.RecalculateCompatibleNewTasks();
        TaskSystem.StartSystem();
    }

    /// <summary>Runs every frame and allocates nothing while nothing changes.</summary>
    public void Update()
    {
        // Categories and story tasks may change in these two calls, so waiting tasks are activated
        // last and those added in this frame need not wait for the next.
        BattlepassCyclics.RegistrationBattlepassAndUpdateCategories();
        BattlepassStory.UpdateTasks();
        TaskSystem.ActivateWaitingTasks();
    }

    public bool TryGetStoryBattlepass(string battlepassId, [NotNullWhen(true)] out BattlepassStoryModel? battlepassStory)
    {
        battlepassStory = battlepassId == BattlepassStory.Description.Id ? BattlepassStory : null;
        return battlepassStory is not null;
    }

    public bool TryGetCyclicBattlepass(string battlepassId, [NotNullWhen(true)] out BattlepassCyclicModel? battlepassCyclic) =>
        BattlepassCyclics.Battlepasses.TryGetValue(battlepassId, out battlepassCyclic);

    public void AddScoreFromRewards(string battlepassId, int score)
    {
        // Looks only among the running passes. Score for a season that is over or not registered
        // is not kept; it is logged as an error.
        if (Battlepasses.Battlepasses.TryGetValue(battlepassId, out var battlepass))
            battlepass.GainScore(score, new BattlepassAnalyticsSource("arena", string.Empty));
        else
            GameLog.Error($"Rewards: failed to apply {score} to battlepass '{battlepassId}'");
    }

    /// <summary>Unlocks a bought or gifted line: one tier of the story pass, or a whole season.</summary>
    /// <param name="appliedTs">When the gift was made, which must be in the running season; 0 skips that check.</param>
    public bool ApplyPremium(string battlepassId, string lineId, int? tier, double appliedTs, string source, string subSource)
    {
        // Checked before either kind of pass is touched, so an unknown line changes nothing.
        if (!_world.References.BattlepassLines.ContainsKey(lineId))
        {
            GameLog.Error($"[ApplyPremium] Failed: lineId '{lineId}' not found in battlepass lines.");
            return false;
        }
        // The story branch always returns a pass, so null below means that a cyclic pass was not
        // found, is out of season or failed the gift check.
        var battlepass = TryGetStoryBattlepass(battlepassId, out var story)
            ? UnlockStoryLine(story, lineId, tier)
            : UnlockCyclicLine(battlepassId, lineId, appliedTs);
        if (battlepass is null)
        {
            GameLog.Error($"[ApplyPremium] Failed to apply premium: battlepassId '{battlepassId}' not found or not active.");
            return false;
        }
        GameLog.Info(
            $"[ApplyPremium] Successfully applied premium: battlepassId '{battlepassId}', lineId '{lineId}', "
            + $"tier {tier}, appliedTs {appliedTs}");
        _world.Providers.Analytics.SendBattlepassPremiumUnlocked(
            battlepassId, source, subSource, battlepass.VariantId, battlepass.Level);
        return true;
    }

    public void SetLastViewedBattlepass(string battlepassId) => LastViewedBattlepassId = battlepassId;

    public void SetLastViewedStoryBattlepass() => LastViewedBattlepassId = BattlepassStory.Description.Id;

    internal void OnTaskRewardCollected(BattlepassTaskModel task)
    {
        // The two kinds score differently: the story pass brings its tasks in line with its score,
        // while a cyclic pass adds the score of the task.
        string battlepassId = task.Battlepass.Description.Id;
        if (TryGetStoryBattlepass(battlepassId, out var story))
            story.SyncTasksWithBattlepassScore(task.Description);
        else if (TryGetCyclicBattlepass(battlepassId, out var cyclic))
            cyclic.OnTaskRewardCollected(task);
    }

    internal void OnTaskCompletedHandler(BattlepassTaskModel task) => OnTaskCompleted?.Invoke(task);

    /// <summary>
    /// The tier is a zero-based index into the story's tiers, and both ends of its range count: a
    /// tier from level 11 to 20 unlocks the line at ten levels.
    /// </summary>
    private static BattlepassModel UnlockStoryLine(BattlepassStoryModel story, string lineId, int? tier)
    {
        if (tier is { } index && story.Description.Tiers.ElementAtOrDefault(index) is { } range)
        {
            for (int level = range.MinLevel; level <= range.MaxLevel; level++)
                story.BattlepassModel.Levels.GetLevel(level).UnlockRewardLine(lineId);
        }
        return story.BattlepassModel;
    }

    private BattlepassModel? UnlockCyclicLine(string battlepassId, string lineId, double appliedTs)
    {
        // The season must be running now, whatever the time of the gift.
        if (!TryGetCyclicBattlepass(battlepassId, out var cyclic) || !cyclic.IsActivePeriod(out var variant))
            return null;
        // The gift's time is held against the season running now, so a gift made in an earlier
        // season is refused even if the same pass is active again.
        if (appliedTs != 0 && !variant.IsActivePeriod(appliedTs))
        {
            GameLog.Error($"[ApplyPremium] Failed: cyclic battlepass '{battlepassId}' does not match appliedTs '{appliedTs}' for gift.");
            return null;
        }
        // A season has no tiers to buy separately, so the line opens at all its levels at once.
        cyclic.BattlepassModel.Levels.UnlockAllRewardLine(lineId);
        return cyclic.BattlepassModel;
    }
}
