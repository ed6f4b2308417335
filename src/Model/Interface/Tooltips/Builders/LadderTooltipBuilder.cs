/*
 * Wraps a ladder in its own tooltip model, or builds a common tooltip from a reward's header and
 * description.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Interface;

/// <summary>The tooltips of a ladder and of its rewards.</summary>
public static class LadderTooltipBuilder
{
    public const string TierTerm = "ui_tooltip_tier";

    public static ITooltipModel BuildTooltip(LadderModel ladder) => new LadderTooltipModel(ladder);

    public static ITooltipModel BuildTooltip(World world, LadderRewardViewDescription reward)
    {
        var model = TooltipModel.BuildFromTermText(reward.Header, reward.Description, world);
        // Rarity and tier are set together and only for a tier from 1 up; with tier 3, the
        // translated term is formatted with 3.
        if (reward.Tier > 0)
            (model.Rarity, model.Tier) = (reward.Rarity, world.Providers.Localization.GetTermTranslation(TierTerm).SafeFormat(reward.Tier));
        return model;
    }
}
