/*
 * Compares quality levels by their enum numbers, taking the left side from the settings as they
 * are before overrides.
 */
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>Compares the quality that the chosen profile recommends, so it serves overrides only.</summary>
[TypeKey<MatchingRuleDescription>("recommended_quality_level")]
public sealed class RecommendedQualityLevelRuleDescription(RawNode node) : ComparingRuleDescription(node)
{
    private readonly QualityType _value = node.GetEnum<QualityType>("value");

    public override bool Check(RulesCheckContext context)
    {
        // Without settings or a recommended level there is nothing to compare, so the rule fails,
        // even for NotEqual.
        if (context.SettingsWithoutOverrides?.RecommendedQualityLevel is { } level)
            return CheckComparison((int)level, Comparison, (int)_value);

        GameLog.Warning("invalid ctx");
        return false;
    }
}
