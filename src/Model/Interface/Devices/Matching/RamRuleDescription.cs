/*
 * Puts the device's memory on the left and the configured "value" on the right: Greater with 4096
 * passes from 4097 on.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>Compares the system memory, in megabytes.</summary>
[TypeKey<MatchingRuleDescription>("ram")]
public sealed class RamRuleDescription(RawNode node) : ComparingRuleDescription(node)
{
    private readonly int _value = node.GetInt("value");

    public override bool Check(RulesCheckContext context) => CheckComparison(context.DeviceInfo.SystemMemorySize, Comparison, _value);
}
