using Murvel.Model.Story;

namespace Murvel.Client.Story;

/// <summary>What stands at one place of a pass's list of levels.</summary>
public readonly record struct BattlepassLevelCell(int Level, BattlepassLevelCell.Kinds Kind)
{
    public enum Kinds
    {
        Level,

        /// <summary>Stands for the tiers that the story hasn't come to.</summary>
        TierCapBanner,
        MaxLevelBanner,
    }

    /// <summary>
    /// A season lists all its levels, the story those up to the end of its present tier and then a banner.
    /// </summary>
    /// <param name="story">Null for a season.</param>
    public static List<BattlepassLevelCell> ListOf(BattlepassModel pass, BattlepassStoryDescription? story)
    {
        var tier = story?.GetLevelTierOrNull(pass.Level);
        var isLastTier = tier is not null && tier.Tier == story!.Tiers.Max(static other => other.Tier);
        List<BattlepassLevelCell> cells = [];
        for (var number = 1; number <= pass.Levels.MaxDefinedLevel.Level; number++)
        {
            if (pass.Levels.GetLevel(number) is not { IsHidden: false, HasAnyRewards: true } level)
                continue;
            if (tier is not null && number > pass.Level && (level.GetBattlepassStoryTier() ?? tier) != tier)
                return [.. cells, new(number, isLastTier ? Kinds.MaxLevelBanner : Kinds.TierCapBanner)];
            cells.Add(new(number, Kinds.Level));
        }

        return isLastTier && pass.Level >= tier!.MaxLevel ? [.. cells, new(tier.MaxLevel, Kinds.MaxLevelBanner)] : cells;
    }
}
