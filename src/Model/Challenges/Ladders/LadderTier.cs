namespace Murvel.Model.Challenges;

/// <summary>A band of places that share a reward.</summary>
public sealed class LadderTier(LadderTierViewDescription description)
{
    public int FirstPlace => description.FirstPlace;

    /// <summary>0 for a band without an end.</summary>
    public int LastPlace => description.LastPlace;

    public string Sprite => description.Sprite;

    public IReadOnlyList<LadderTierRewardContainer> RewardViews => description.RewardViews;

    public string ScoreSpriteId => description.ScoreSpriteId;

    public bool IsInBounds(int position) => description.IsInBounds(position);
}

/// <summary>The bands of one division, from the top.</summary>
public sealed record LadderDivisionTiers(int Division, List<LadderTier> Tiers);
