/*
 * Builds tooltips for mastery tokens, battle pass levels and a pass's premium line. A token's
 * texts need no arguments, so their terms go straight to BuildFromTermText. The other two put
 * values into their texts, so they translate and format first and hand the results to
 * BuildFromText.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Interface;

/// <summary>Tooltips of rewards and goods that are no items.</summary>
public static class RewardTooltipModelBuilder
{
    public static TooltipModel Build(World world, MasteryTokenDescription token) =>
        TooltipModel.BuildFromTermText(token.Name, "elemental_token_description", world);

    /// <summary>
    /// The description is formatted with the pass's name first and the number of levels second;
    /// without a pass the name is left empty.
    /// </summary>
    public static TooltipModel BuildForLevels(World world, BattlepassDescription? battlepass, int levels)
    {
        var texts = world.Providers.Localization;
        string text = texts.GetTranslation("ui_coffer_bp_levels_item_description")
            .SafeFormat(battlepass is null ? "" : texts.GetTranslation(battlepass.View.Name), levels);
        return TooltipModel.BuildFromText(texts.GetTranslation("ui_coffer_bp_levels_item_name"), text, world);
    }

    /// <summary>
    /// The line supplies the name and the description, and the translated name of the pass is put
    /// into the description.
    /// </summary>
    public static TooltipModel BuildForPremium(World world, BattlepassDescription battlepass, BattlepassLineDescription line)
    {
        var texts = world.Providers.Localization;
        string text = texts.GetTranslation(line.View.RewardsDescription).SafeFormat(texts.GetTranslation(battlepass.View.Name));
        return TooltipModel.BuildFromText(texts.GetTranslation(line.View.RewardsName), text, world);
    }
}
