using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>The pass that every player follows from the start: its tasks and rewards by level, and its tiers.</summary>
public sealed class BattlepassStoryDescription : Description
{
    public BattlepassStoryDescription(string id, RawNode node, References references)
        : base(id)
    {
        Battlepass = references.Battlepasses[id];
        Premium = new StoryBattlepassPremiumDescription(id, node.GetNodeList("premium"));
        Tiers = [.. node.GetNodeList("tiers").Select((tier, index) => new BattlepassStoryTierDescription(index, tier))];
        LevelRewardsGroupId = node.GetString("level_rewards_group_id");
        CollectedLevelsProgressIndex = node.GetInt("collected_levels_progress_index");
        TasksByLevel = references.BattlepassTasks.Values.Where(task => task.BattlepassLevel != 0)
            .GroupBy(task => task.BattlepassLevel).ToDictionary(level => level.Key, level => level.ToList());
        var rewards = references.BattlepassLevelRewards[LevelRewardsGroupId];
        if (!rewards.Covers(Battlepass))
            throw new ArgumentException($"Levels count != level rewards count for battlepass {id}");
        LevelRewards = rewards.Levels;
    }

    public BattlepassDescription Battlepass { get; }

    public StoryBattlepassPremiumDescription Premium { get; }

    public IReadOnlyList<BattlepassStoryTierDescription> Tiers { get; }

    public string LevelRewardsGroupId { get; }

    /// <summary>Raising it lets every player collect the levels beyond the first tier once more.</summary>
    public int CollectedLevelsProgressIndex { get; }

    /// <summary>The tasks that lead from a level to the next.</summary>
    public IReadOnlyDictionary<int, List<BattlepassTaskDescription>> TasksByLevel { get; }

    public IReadOnlyDictionary<int, BattlepassLevelDescription> Levels => Battlepass.Levels;

    public IReadOnlyDictionary<int, BattlepassLevelRewardsItemDescription> LevelRewards { get; }

    public BattlepassStoryTierDescription? GetLevelTierOrNull(int level) => Tiers.FirstOrDefault(tier => tier.Contains(level));

    public BattlepassStoryTierDescription? GetTierDescriptionByMinMax(int minLevel, int maxLevel) =>
        Tiers.FirstOrDefault(tier => tier.MinLevel == minLevel && tier.MaxLevel == maxLevel);

    /// <summary>The tasks of a level share the score of the next level equally.</summary>
    public int GetScorePerTask(int battlepassLevel) =>
        TasksByLevel.TryGetValue(battlepassLevel, out var tasks) && Levels.TryGetValue(battlepassLevel + 1, out var next)
            ? next.Score / tasks.Count
            : 0;
}
