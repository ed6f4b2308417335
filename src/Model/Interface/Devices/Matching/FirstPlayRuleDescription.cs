using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>The game starts for the first time on the device.</summary>
[TypeKey<MatchingRuleDescription>("first_play")]
public sealed class FirstPlayRuleDescription(RawNode node) : MatchingRuleDescription(node)
{
    private readonly bool _invert = node.GetBool("invert");

    public override bool Check(RulesCheckContext context) => context.FirstPlay != _invert;
}
