using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>One reward on one line of one level.</summary>
public sealed class BattlepassLevelRewardDescription(RawNode node, References references)
{
    public int Level { get; } = node.GetInt("level");

    /// <summary>A cyclic pass offers only the rewards of the player's tier; the story pass offers all.</summary>
    public string Tier { get; } = node.GetString("tier") is { Length: > 0 } tier
        ? tier
        : throw new ArgumentException($"Tier is required for battlepass level reward at level {node.GetInt("level")}");

    public string LevelRewardLineId { get; } = references.BattlepassLines[node.GetString("level_reward_line_id")].Id;

    /// <summary>Analytics name only the pass, not the line.</summary>
    public bool AnalyticsTrackAsFree { get; } = node.GetBool("analytics_track_as_free");

    public RewardDescription Reward { get; } = new(node);
}
