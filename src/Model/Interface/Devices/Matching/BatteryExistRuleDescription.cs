/*
 * Passes when the battery status is something other than Unknown; "invert" turns the result
 * around.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>The device has a battery.</summary>
[TypeKey<MatchingRuleDescription>("battery_exist")]
public sealed class BatteryExistRuleDescription(RawNode node) : MatchingRuleDescription(node)
{
    private readonly bool _invert = node.GetBool("invert");

    /// <summary>
    /// Unequal bools act as an exclusive or: a known status with invert set gives false.
    /// </summary>
    public override bool Check(RulesCheckContext context) => (context.DeviceInfo.BatteryStatus != BatteryStatus.Unknown) != _invert;
}
