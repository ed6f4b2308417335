/*
 * Holds a speed modifier and how long it lasts, both passed on as read, without a check of their
 * range.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Slows those who enter.</summary>
[TypeKey<ZoneTriggerDescription>("slowdown")]
public sealed class SlowdownEffectZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public double Time { get; } = node.GetDouble("time");

    public double SpeedModifier { get; } = node.GetDouble("speed_modifier");
}
