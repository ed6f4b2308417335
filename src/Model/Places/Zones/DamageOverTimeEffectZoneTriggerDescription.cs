/*
 * Holds the numbers of a damage effect and does no timing itself.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Hurts those who enter once a period, for a time.</summary>
[TypeKey<ZoneTriggerDescription>("damage_over_time")]
public sealed class DamageOverTimeEffectZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    /// <summary>
    /// Falls back to 1 second if the node names no period; time and damage have no such explicit
    /// fallback.
    /// </summary>
    public double Period { get; } = node.GetDouble("period", 1);

    public double Time { get; } = node.GetDouble("time");

    public int Damage { get; } = node.GetInt("damage");
}
