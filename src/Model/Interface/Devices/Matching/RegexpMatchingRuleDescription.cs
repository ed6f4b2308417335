/*
 * Tests a device string against a regular expression: Equal passes on a match, NotEqual on none.
 * The pattern is shared through the context, so the order of the rules matters.
 */
using System.Text.RegularExpressions;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>Searches a name of the device, and leaves its pattern for the "regexp_int" rules after it.</summary>
[TypeKey<MatchingRuleDescription>("regexp_match")]
public sealed class RegexpMatchingRuleDescription : ComparingRuleDescription
{
    private readonly StringSource _source;
    private readonly string _pattern;

    public RegexpMatchingRuleDescription(RawNode node)
        : base(node)
    {
        (_source, _pattern) = (node.GetEnum<StringSource>("string_source"), node.GetString("pattern"));
        node.Require(Comparison is Comparison.Equal or Comparison.NotEqual, "comparison", "must be Equal or NotEqual");
    }

    public override bool Check(RulesCheckContext context)
    {
        // Stored before the test, so it replaces an earlier pattern even when this rule fails.
        context.LastRegexPattern = _pattern;
        return Comparison switch
        {
            Comparison.Equal => IsMatch(),
            Comparison.NotEqual => !IsMatch(),
            _ => throw new ArgumentException($"A pattern can't be compared by {Comparison}."),
        };

        // Finds the pattern anywhere in the string unless the pattern itself has anchors.
        bool IsMatch() => Regex.IsMatch(context.DeviceInfo.GetString(_source), _pattern);
    }
}
