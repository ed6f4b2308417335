/*
 * Reads the terms that explain a division's rules, each from its own key when the object is built.
 * They are kept as separate properties, so a screen can pick the ones that fit the division it
 * shows.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>The texts that explain a division's rules.</summary>
public sealed class LadderRulesDescription(RawNode node)
{
    public string WarningTerm { get; } = node.GetTerm("warning_term");

    public string DescriptionTerm { get; } = node.GetTerm("description_term");

    public string MaxDivisionDescriptionTerm { get; } = node.GetTerm("max_division_description_term");

    public string ScorePromotionTerm { get; } = node.GetTerm("score_promotion_term");

    public string BaskedRequirementTerm { get; } = node.GetTerm("basket_requirement_term");

    public string PromotionTerm { get; } = node.GetTerm("promotion_term");
}
