/*
 * Compares platforms by enum number, so Equal and NotEqual test identity, while the other
 * comparisons follow the declaration order of RuntimePlatform.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>Compares the platform.</summary>
[TypeKey<MatchingRuleDescription>("runtime_platform")]
public sealed class RuntimePlatformMatchingRuleDescription(RawNode node) : ComparingRuleDescription(node)
{
    private readonly RuntimePlatform _platform = node.GetEnum<RuntimePlatform>("platform");

    public override bool Check(RulesCheckContext context) => CheckComparison((int)context.DeviceInfo.Platform, Comparison, (int)_platform);
}
