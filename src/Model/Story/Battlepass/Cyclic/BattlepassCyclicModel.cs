/*
 * Takes one cyclic pass from season to season. The constructor restores a saved season after
 * repairing what no longer fits its variant. Later, TryCreateBattlepassIfNeeded starts a season
 * when none is loaded, and TryFinishBattlepassIfNeeded clears one that is over. Load and Clear
 * build and drop the model together with its task categories. Whether the pass stands in the
 * shared registry is a separate matter, which follows the season's dates, so a season that is over
 * can stay loaded for its rewards while its tasks no longer count.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Story;

/// <summary>
/// One cyclic pass: idle, or running a season. A season that is over stays saved until its rewards are collected. The client
/// asks once a second whether a season should start or finish.
/// </summary>
public sealed class BattlepassCyclicModel
{
    private readonly BattlepassCyclicData _data;
    private readonly World _world;

    public BattlepassCyclicModel(BattlepassCyclicDescription description, BattlepassCyclicData data, World world, int storyBpLevel)
    {
        Description = description;
        _data = data;
        _world = world;
        if (data.Battlepass is not { } saved)
            return;
        // Without a known variant there is nothing to repair against, so the saved season is
        // dropped and the pass starts idle.
        if (saved.VariantId is null || !world.References.BattlepassCyclicVariants.TryGetValue(saved.VariantId, out var variant))
        {
            Warn($"Invalid variantId: '{saved.VariantId}'. Clearing battlepass and task categories data.");
            Clear();
            return;
        }
        // The tier comes first because the task check looks tasks up by it, and both come before
        // Load, which builds models from the repaired data. The pass is not registered here;
        // RegisterOrUnregisterBattlepassIfNeeded does that later.
        RepairTier(saved, variant, storyBpLevel);
        RepairTasks(saved, variant);
        Load(saved, variant);
    }

    public BattlepassCyclicDescription Description { get; }

    /// <summary>Null while no season runs.</summary>
    public BattlepassModel? BattlepassModel { get; private set; }

    public OrderedDictionary<string, BattlepassTaskCategoryModel> TaskCategories { get; } = [];

    [MemberNotNullWhen(true, nameof(BattlepassModel))]
    public bool IsActivePeriod() => IsActivePeriod(out _);

    /// <summary>
    /// False both when no season is loaded and when the loaded one is outside its dates, so a false
    /// result doesn't mean that BattlepassModel is null.
    /// </summary>
    [MemberNotNullWhen(true, nameof(BattlepassModel))]
    public bool IsActivePeriod([NotNullWhen(true)] out BattlepassCyclicVariantDescription? variant)
    {
        variant = BattlepassModel?.VariantDescription;
        return BattlepassModel is not null && variant is not null && variant.IsActivePeriod(_world.TsNow.Now);
    }

    public void TryCreateBattlepassIfNeeded()
    {
        // A season that is over but still loaded blocks the next one until it is finished.
        if (BattlepassModel is null && HasPossibleVariantForNow(out var variant))
            ActivateCyclicBattlepass(variant);
    }

    /// <summary>Finishes a season that is over, unless one of its levels still has a reward to collect.</summary>
    public void TryFinishBattlepassIfNeeded()
    {
        if (BattlepassModel is { } battlepass && !IsActivePeriod() && !battlepass.Levels.HasRewardsAvailableToCollect())
            FinishCyclicBattlepass();
    }

    public bool HasPossibleVariantForNow([NotNullWhen(true)] out BattlepassCyclicVariantDescription? variant)
    {
        variant = null;
        // The first available variant in the order of Variants wins; once it is found, the later
        // ones are no longer checked.
        foreach ((_, var candidate) in Description.Variants)
            variant ??= CheckVariantAvailable(candidate) ? candidate : null;
        return variant is not null;
    }

    /// <summary>
    /// The dates, an entry condition and a tier are all needed. With a minimum of 10, a player at
    /// story level 8 can enter through the trigger quest, but only if the user group has a tier for
    /// level 8.
    /// </summary>
    public bool CheckVariantAvailable(BattlepassCyclicVariantDescription variant) =>
        variant.IsActivePeriod(_world.TsNow.Now)
        && (IsAvailableByMinBpLevel(variant) || CheckAvailableByTriggerQuest(variant))
        && variant.UserGroup.GetTierByLevel(_world.Player.BattlepassLevel) is not null;

    /// <summary>
    /// An empty id means that the season has no trigger quest, so only the level can open it.
    /// </summary>
    public bool CheckAvailableByTriggerQuest(BattlepassCyclicVariantDescription variant) =>
        variant.TriggerQuestSubjectId.Length > 0 && IsSubjectComplete(variant.TriggerQuestSubjectId);

    public bool IsAvailableByMinBpLevel(BattlepassCyclicVariantDescription variant) => _world.Player.BattlepassLevel >= variant.MinBpLevel;

    public void ActivateCyclicBattlepass(BattlepassCyclicVariantDescription variant)
    {
        GameLog.Info($"Start cyclic battlepass {Description.Id} with variant {variant.Id}");
        // Load adds categories by key and would throw on one that is already there, so the old
        // ones must go first.
        Clear();
        // The tier is fixed by the story level at the start and stored with the season, so levels
        // gained later don't move the player to other tasks.
        string tier = variant.UserGroup.GetClosestTierByLevel(_world.Player.BattlepassLevel).Id;
        _data.Battlepass = new BattlepassData { VariantId = variant.Id, Tier = tier, Seed = variant.Seed };
        Load(_data.Battlepass, variant);
        _world.BattlepassSystem.Battlepasses.RegisterIfNotExists(BattlepassModel);
        RecalculateCompatibleNewTasks();
    }

    public void FinishCyclicBattlepass()
    {
        GameLog.Info($"Finish cyclic battlepass {Description.Id} with variant {BattlepassModel?.VariantId}");
        // Listeners to the removal still find the model and its categories, as these are cleared
        // only afterwards.
        _world.BattlepassSystem.Battlepasses.Unregister(Description.Id);
        Clear();
    }

    /// <summary>The tasks of a season count only within its dates.</summary>
    public void RegisterOrUnregisterBattlepassIfNeeded()
    {
        if (IsActivePeriod())
            _world.BattlepassSystem.Battlepasses.RegisterIfNotExists(BattlepassModel);
        else
            _world.BattlepassSystem.Battlepasses.Unregister(Description.Id);
    }

    public void UpdateCategories()
    {
        if (!IsActivePeriod(out var variant))
            return;
        foreach ((_, var category) in TaskCategories)
        {
            // Completed tasks are paid out before the category is refreshed, so a reward that was
            // waiting counts towards the season.
            if (category.NextRefreshTs() <= _world.TsNow.Now)
            {
                category.GetTaskGroup()?.CollectAllTaskScores();
                category.Refresh(variant);
            }
            // Runs on each call in season, whether or not the category was refreshed.
            category.UpdateTasks();
        }
    }

    public void RecalculateCompatibleNewTasks()
    {
        foreach ((_, var category) in TaskCategories)
            category.RecalculateCompatibleNewTasks(0);
    }

    internal void OnTaskRewardCollected(BattlepassTaskModel task)
    {
        if (BattlepassModel is not { } battlepass)
            return;
        // The score goes in first, so levels are gained before the offer is requested.
        battlepass.GainScore(task.Score, task.Description.GetCollectRewardAnalytics());
        // The offer is requested when the last task of this group is collected, which works only
        // if the task was marked as collected before this call.
        if (task.Group.Id == BattlepassTaskCategoryDescription.Once && task.Group.Tasks.Values.All(other => other.IsRewardCollected))
            battlepass.RequestDoubleOfferDialogShow = true;
    }

    private static void Warn(string message) => GameLog.Warning("[BattlepassCyclicModel] " + message);

    private static void RepairTier(BattlepassData saved, BattlepassCyclicVariantDescription variant, int storyBpLevel)
    {
        // A tier that the user group still has is kept, even if the player's level would now give
        // another.
        if (saved.Tier is not null && variant.UserGroup.UserGroupsByTier.ContainsKey(saved.Tier))
            return;
        saved.Tier = variant.UserGroup.GetClosestTierByLevel(storyBpLevel).Id;
        saved.Seed = variant.Seed;
        Warn($"Missing/invalid tier for '{variant.Id}', derived '{saved.Tier}' from story bp level {storyBpLevel}");
    }

    private void RepairTasks(BattlepassData saved, BattlepassCyclicVariantDescription variant)
    {
        string absent = $"does not exist in variant description (variantId: '{variant.Id}').";
        // A group that the variant no longer offers loses its category data as well, so the two
        // stay matched.
        foreach (string groupId in saved.TaskGroups.RemoveWhere(id => !variant.TaskGroupPreset.ContainsKey(id)))
        {
            Warn($"Invalid task category data found: '{groupId}' {absent}");
            _data.TaskCategories.Remove(groupId);
        }
        foreach ((string groupId, var group) in saved.TaskGroups)
        {
            // A task must be offered in the player's own tier; one that only another tier has is
            // removed too.
            foreach (string taskId in group.Tasks.RemoveWhere(id => variant.FindTier(groupId, saved.Tier)?.Find(id) is null))
                Warn($"Invalid task data found: task '{taskId}' in category '{groupId}' {absent}");
        }
    }

    /// <summary>
    /// Expects TaskCategories to be empty, as it is in the constructor and after Clear.
    /// </summary>
    [MemberNotNull(nameof(BattlepassModel))]
    private void Load(BattlepassData saved, BattlepassCyclicVariantDescription variant)
    {
        BattlepassModel = new BattlepassModel(variant.Battlepass, saved, _world);
        foreach (string id in variant.TaskGroupPreset.Keys)
        {
            var description = _world.References.BattlepassTaskCategories[id];
            // Saved category data is used again if there is any, so refresh times survive a
            // reload; a new season gets fresh entries.
            TaskCategories.Add(id,
                new BattlepassTaskCategoryModel(description, _data.TaskCategories.GetOrCreate(id), BattlepassModel, _world));
        }
    }

    /// <summary>
    /// Empties the model and the saved data together, so the season doesn't come back at the next
    /// load.
    /// </summary>
    private void Clear()
    {
        BattlepassModel = null;
        TaskCategories.Clear();
        _data.Battlepass = null;
        _data.TaskCategories.Clear();
    }

    /// <summary>Asked every second, so it allocates nothing.</summary>
    private bool IsSubjectComplete(string id)
    {
        var quests = _world.QuestSystem.GetQuests();
        for (var i = 0; i < quests.Count; i++)
        {
            // A quest without this subject is passed over, and one complete subject among the
            // listed quests is enough.
            if (quests[i].GetSubject(id) is { IsComplete: true })
                return true;
        }

        return false;
    }
}
