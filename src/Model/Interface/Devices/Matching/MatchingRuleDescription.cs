/*
 * Base of the device tests: it reads the type from the node and leaves the decision to Check in
 * each subclass.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>One test of the device.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class MatchingRuleDescription(RawNode node)
{
    public string Type { get; } = node.GetString("type");

    public abstract bool Check(RulesCheckContext context);
}
