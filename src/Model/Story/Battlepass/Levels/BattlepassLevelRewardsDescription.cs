using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>The rewards of all levels of the story pass or of a season.</summary>
public sealed class BattlepassLevelRewardsDescription : Description
{
    public BattlepassLevelRewardsDescription(string id, List<RawNode> nodes, References references)
        : base(id)
    {
        Rewards = nodes.ConvertAll(node => new BattlepassLevelRewardDescription(node, references));
        Levels = Rewards.GroupBy(reward => reward.Level)
            .ToDictionary(level => level.Key, level => new BattlepassLevelRewardsItemDescription(level, references));
    }

    public IReadOnlyList<BattlepassLevelRewardDescription> Rewards { get; }

    public IReadOnlyDictionary<int, BattlepassLevelRewardsItemDescription> Levels { get; }

    public void CacheDependencies(References references)
    {
        foreach (var reward in Rewards)
            reward.Reward.CacheDependencies(references);
    }

    /// <summary>Whether there are rewards for exactly the levels of a pass.</summary>
    public bool Covers(BattlepassDescription battlepass) =>
        Levels.Count == battlepass.Levels.Count && battlepass.Levels.Keys.All(Levels.ContainsKey);
}

/// <summary>The rewards of one level.</summary>
public sealed class BattlepassLevelRewardsItemDescription(IEnumerable<BattlepassLevelRewardDescription> rewards, References references)
{
    /// <summary>Has a list, maybe an empty one, for every line.</summary>
    public IReadOnlyDictionary<string, List<BattlepassLevelRewardDescription>> RewardsByLine { get; } =
        references.BattlepassLines.Keys.ToDictionary(id => id, id => rewards.Where(reward => reward.LevelRewardLineId == id).ToList());
}
