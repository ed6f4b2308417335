using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>The rules that must all hold for a profile or an override to apply.</summary>
public sealed class DeviceProfileMatchingRulesDescription(RawNode node, References references)
{
    /// <summary>The name of the profile or of the override.</summary>
    public string ProfileName { get; } = node.GetString("profile_name");

    public IReadOnlyList<MatchingRuleDescription> Rules { get; } = node.GetRules<MatchingRuleDescription>("rules", references);

    public bool Check(RulesCheckContext context) => Rules.All(rule => rule.Check(context));
}
