using Murvel.Model.Core;

namespace Murvel.Model.Story;

/// <summary>
/// Keeps rewards out of places that would show them and never grant them. Gold and VIP days come from the server, which is asked
/// only when the player collects a level by hand; levels are granted only as the bonus of a bought line.
/// </summary>
internal sealed class UngrantedRewardsCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        foreach (var rewards in references.QuestRewards.Values)
        {
            if (rewards.Rewards.Any(reward => reward.IsServerReward || reward.BattlepassLevelsAmount > 0))
                report.Error(rewards, "has gold, VIP days or battle-pass levels, which a quest can't grant");
        }

        var story = references.BattlepassStory;
        var uses = references.BattlepassCyclicVariants.Values.Select(variant => (variant.Battlepass, variant.LevelRewardsGroupId))
            .Append((story.Battlepass, story.LevelRewardsGroupId)).Distinct();
        foreach ((var battlepass, string groupId) in uses)
        {
            var group = references.BattlepassLevelRewards[groupId];
            foreach (var reward in group.Rewards)
            {
                bool collectsItself = battlepass.Levels[reward.Level].IsHidden || (battlepass == story.Battlepass && reward.Level == 1);
                if (collectsItself && reward.Reward.IsServerReward)
                    report.Error(group, $"has gold or VIP days at level {reward.Level}, which collects itself without the server");
                if (reward.Reward.BattlepassLevelsAmount > 0)
                    report.Error(group, $"has battle-pass levels at level {reward.Level}, which a level can't grant");
            }
        }
    }
}
