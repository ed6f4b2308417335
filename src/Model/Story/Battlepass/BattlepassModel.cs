/*
 * Keeps the level, score, task groups and reward lines of a pass, and writes through to the
 * BattlepassData it was given. GainScore, SetLevel and GainLevel only work out a new total and
 * hand it to SetScore. That method splits the total into a level and a remainder, completes the
 * levels gained, notifies listeners and then reports to analytics. Task groups exist both as
 * models here and as entries in the data, and AddTaskGroup and RemoveTaskGroup change the two
 * together.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <summary>One battle pass, story or cyclic: its score and level, its task groups and its reward lines.</summary>
public sealed class BattlepassModel
{
    private readonly BattlepassData _data;
    private readonly World _world;

    public BattlepassModel(BattlepassDescription description, BattlepassData data, World world)
    {
        Description = description;
        _data = data;
        _world = world;
        // An id that the references lack leaves the variant null, and VariantId is then null too,
        // because it reads the description and not the data.
        if (!string.IsNullOrEmpty(data.VariantId))
            VariantDescription = world.References.BattlepassCyclicVariants.GetValueOrDefault(data.VariantId);
        // The groups, rewards and levels below receive this model while it is still being built,
        // so whatever their constructors read from it must be set before them.
        Progression = new BattlepassProgression(description.Levels);
        foreach ((string id, var group) in data.TaskGroups)
            TaskGroups.Add(id, new BattlepassTaskGroupModel(id, group, this, world));
        LevelRewards = new BattlepassLevelRewardsModel(data.LevelRewards, this, world);
        Levels = new BattlepassLevels(world.References.BattlepassLevels[description.Id], this, world);
    }

    /// <summary>Score, tasks, reward lines or collected rewards changed.</summary>
    public event Action? OnChanged;

    /// <summary>Raised with the new level, once however many levels were gained.</summary>
    public event Action<int>? OnLevelCompleted;

    public BattlepassDescription Description { get; }

    /// <summary>Null for the story pass.</summary>
    public BattlepassCyclicVariantDescription? VariantDescription { get; }

    public BattlepassProgression Progression { get; }

    public OrderedDictionary<string, BattlepassTaskGroupModel> TaskGroups { get; } = [];

    public IEnumerable<BattlepassTaskModel> AllTasks => TaskGroups.Values.SelectMany(group => group.Tasks.Values);

    public BattlepassLevelRewardsModel LevelRewards { get; }

    public BattlepassLevels Levels { get; }

    /// <summary>Asks the client to offer the paid lines once; the client clears it.</summary>
    public bool RequestDoubleOfferDialogShow { get; set; }

    public string? VariantId => VariantDescription?.Id;

    public string? Tier => _data.Tier;

    public int Seed => _data.Seed;

    public int Level => _data.Level;

    public int LevelInProgress => Level + 1;

    /// <summary>The score gained inside the current level.</summary>
    public int Score => _data.AdditionalScore;

    /// <summary>
    /// If level 1 starts at 100 and level 2 at 250, a player at level 1 with 30 points inside it
    /// has a total of 130.
    /// </summary>
    public int TotalScore => Progression.GetScoreByLevel(Level) + Score;

    /// <summary>
    /// The whole width of the current level, not what is left of it: with starts at 100 and 250 it
    /// is 150 whatever Score is.
    /// </summary>
    public int NeedScoreToNextLevel => Progression.GetScoreByLevel(Level + 1) - Progression.GetScoreByLevel(Level);

    public BattlepassCyclicVariantDescription? GetCyclicVariantOrNull() => VariantDescription;

    /// <summary>
    /// Takes the new total, not a gain. A total below the current one lowers the level and
    /// completes nothing.
    /// </summary>
    public void SetScore(int score, BattlepassAnalyticsSource? analyticsSource)
    {
        int oldLevel = Level;
        int oldScore = TotalScore;
        int level = Progression.GetLevelByScore(score);
        // Level and remainder are stored before any level is completed, so event handlers read the
        // new state. With starts at 100 and 250, a total of 270 is stored as level 2 and 20.
        _data.Level = level;
        _data.AdditionalScore = score - Progression.GetScoreByLevel(level);
        if (level > oldLevel)
            CompleteLevels(oldLevel + 1, level);
        NotifyChanged();
        if (analyticsSource is not null)
        {
            _world.Providers.Analytics.SendBattlepassProgressAchieved(
                Description.Id, analyticsSource.Source, analyticsSource.SubSource, VariantId, score, TotalScore - oldScore, Level, Score);
        }
    }

    public void GainScore(int score, BattlepassAnalyticsSource? analyticsSource) => SetScore(TotalScore + score, analyticsSource);

    public void SetLevel(int level, BattlepassAnalyticsSource? analyticsSource) =>
        SetScore(Progression.GetScoreByLevel(level), analyticsSource);

    /// <summary>Moves to the start of a later level: the score inside the current one is dropped.</summary>
    public void GainLevel(int addLevel, BattlepassAnalyticsSource? analyticsSource)
    {
        // From a total of 130, with level 2 starting at 250, a gain of one level sets 250. A gain
        // of zero gives the current level's start, 100, which is below the total and is ignored,
        // so the score never falls here.
        int target = Progression.GetScoreByLevel(Level + addLevel);
        if (target >= TotalScore)
            SetScore(target, analyticsSource);
    }

    public BattlepassTaskGroupModel AddTaskGroup(string taskGroupId)
    {
        // A group that exists is returned as it is. A new one gets a fresh data entry that its
        // model shares, so its progress lands in this pass's data.
        if (!TaskGroups.TryGetValue(taskGroupId, out var group))
        {
            var data = _data.TaskGroups[taskGroupId] = new BattlepassTaskGroupData();
            TaskGroups.Add(taskGroupId, group = new BattlepassTaskGroupModel(taskGroupId, data, this, _world));
        }
        return group;
    }

    public void RemoveTaskGroup(string taskGroupId)
    {
        // The tasks are cleared while the group is still listed, before its data and model are
        // dropped.
        TaskGroups.GetValueOrDefault(taskGroupId)?.ClearTasks();
        _data.TaskGroups.Remove(taskGroupId);
        TaskGroups.Remove(taskGroupId);
    }

    public void CollectAllTaskScores()
    {
        foreach (var group in TaskGroups.Values)
            group.CollectAllTaskScores();
    }

    /// <summary>The number of completed tasks whose reward waits.</summary>
    public int GetNotifyCount() => TaskGroups.Values.Sum(group => group.GetNotifyCount());

    /// <summary>
    /// True only when the current level carries the offer and the player lacks at least one of the
    /// two paid lines there. Level 0 and the last level are ruled out first, which also keeps the
    /// lookup within the ladder.
    /// </summary>
    public bool ShouldOfferLineUpgrade() =>
        Level >= 1 && Level < Description.Levels.Count && Description.Levels[Level].OfferLineUpgrade
        && !(LevelRewards.IsLevelRewardLinePurchased(Level, BattlepassLineDescription.Premium)
            && LevelRewards.IsLevelRewardLinePurchased(Level, BattlepassLineDescription.Elite));

    /// <summary>The first line for sale at a level that the player lacks, if any, and the one that is shown beside it.</summary>
    public (BattlepassLineDescription? Missing, BattlepassLineDescription? Other) FindLineUpgrade(int level)
    {
        var references = _world.References;
        var paid = references.BattlepassLines.Values.Where(line => !Description.AlwaysUnlock(level, line.Id, references)).ToList();
        // With paid lines A and B in that order and only A bought, the result is B with A beside
        // it. With both bought, nothing is missing and the second value is B.
        var missing = paid.Find(line => !LevelRewards.IsLevelRewardLinePurchased(level, line.Id));
        return (missing, paid.FindLast(line => line != missing));
    }

    internal void NotifyChanged() => OnChanged?.Invoke();

    private void CompleteLevels(int first, int last)
    {
        // Hidden levels give out their rewards by themselves as they are passed. Going from level
        // 2 to 5 checks 3, 4 and 5.
        for (int number = first; number <= last; number++)
        {
            if (Levels.GetLevel(number) is { IsHidden: true } hidden)
                hidden.CollectRewards(null, onlyServerRewards: false, preview: false);
        }
        // Only the last level reached is announced, and if it is hidden neither the event nor the
        // world's bus hears of the gain.
        if (Levels.GetLevel(last).IsHidden)
            return;
        OnLevelCompleted?.Invoke(last);
        _world.WorldEventBus.SendBattlepassLevelCompleted(this);
    }
}
