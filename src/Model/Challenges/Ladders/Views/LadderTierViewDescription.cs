using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>A band of places and the rewards that are shown for it.</summary>
public sealed class LadderTierViewDescription(RawNode node, References references) : LadderPlacesViewDescription(node)
{
    /// <summary>The server names it by this.</summary>
    public string Id { get; } = node.GetString("id");

    public string ScoreSpriteId { get; } = node.GetAddress("score_sprite_id");

    public IReadOnlyList<LadderTierRewardContainer> RewardViews { get; } = node.GetNodeList("reward_views")
        .ConvertAll(reward =>
            new LadderTierRewardContainer(references.LadderRewardViews[reward.GetString("id")], reward.GetInt("amount", 1)));
}

/// <summary>A reward as it is shown, with its amount.</summary>
public sealed record LadderTierRewardContainer(LadderRewardViewDescription RewardView, int Amount);
