/*
 * Holds the settings of a cold zone and works out its damage from the owner's level through the
 * trail base class.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Chills and slows those in it.</summary>
[TypeKey<ZoneTriggerDescription>("cold")]
public sealed class ColdZoneTriggerDescription(string id, RawNode node, References references)
    : TrailZoneTriggerDescription(id, node, references)
{
    private readonly float _damageBase = node.GetFloat("cold_damage_base");
    private readonly float _damagePerLevel = node.GetFloat("cold_damage_per_level");

    public float ColdDamagePeriod { get; } = node.GetFloat("cold_damage_period");

    public float SlowdownAmount { get; } = node.GetFloat("slowdown_amount");

    /// <summary>
    /// The sum is cut to a whole number and never falls below 0: base 5 and 1.5 per level give 9 at
    /// level 3, from 9.5.
    /// </summary>
    public int GetDamage(int ownerLevel) => DamageAt(ownerLevel, _damageBase, _damagePerLevel);
}
