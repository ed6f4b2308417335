/*
 * Holds the numbers of a repeated hit and does no timing itself.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Hurts those in it again after each delay.</summary>
[TypeKey<ZoneTriggerDescription>("damage_per_delay")]
public sealed class DamagePerDelayEffectZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public double Delay { get; } = node.GetDouble("delay", 1);

    /// <summary>
    /// A missing time reads as -1, not 0, so code that uses it must expect a negative value.
    /// </summary>
    public double Time { get; } = node.GetDouble("time", -1);

    public int Damage { get; } = node.GetInt("damage");
}
