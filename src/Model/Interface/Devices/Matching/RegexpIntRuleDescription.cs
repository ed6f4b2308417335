using System.Globalization;
using System.Text.RegularExpressions;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>Compares the number in the first group of the last "regexp_match" pattern; fails when there is none.</summary>
[TypeKey<MatchingRuleDescription>("regexp_int")]
public sealed class RegexpIntRuleDescription(RawNode node) : ComparingRuleDescription(node)
{
    private readonly StringSource _source = node.GetEnum<StringSource>("string_source");
    private readonly int _value = node.GetInt("value");

    public override bool Check(RulesCheckContext context) =>
        context.LastRegexPattern is { } pattern
        && int.TryParse(
            Regex.Match(context.DeviceInfo.GetString(_source), pattern).Groups[1].Value, CultureInfo.InvariantCulture, out var number)
        && CheckComparison(number, Comparison, _value);
}
