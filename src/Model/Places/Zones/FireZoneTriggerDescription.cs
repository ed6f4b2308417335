/*
 * Holds two sets of damage settings, one for blazing and one for smouldering, each with a base, a
 * growth per level and a period. Both damage methods pass their own pair to the rounding rule of
 * the trail base class.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Burns those in it, who go on smouldering for a while after they have left.</summary>
[TypeKey<ZoneTriggerDescription>("fire")]
public sealed class FireZoneTriggerDescription(string id, RawNode node, References references)
    : TrailZoneTriggerDescription(id, node, references)
{
    public float BlazingDamageBase { get; } = node.GetFloat("blazing_damage_base");

    public float BlazingDamagePerLevel { get; } = node.GetFloat("blazing_damage_per_level");

    public float BlazingDamagePeriod { get; } = node.GetFloat("blazing_damage_period");

    public float SmolderingDamageBase { get; } = node.GetFloat("smoldering_damage_base");

    public float SmolderingDamagePerLevel { get; } = node.GetFloat("smoldering_damage_per_level");

    public float SmolderingDamagePeriod { get; } = node.GetFloat("smoldering_damage_period");

    /// <summary>
    /// The node's key is "smoldering_damage_time", unlike the property's name.
    /// </summary>
    public float SmolderingTime { get; } = node.GetFloat("smoldering_damage_time");

    /// <summary>
    /// With base 10 and 2.5 per level, level 3 gives 17, cut from 17.5.
    /// </summary>
    public int GetBlazingDamage(int ownerLevel) => DamageAt(ownerLevel, BlazingDamageBase, BlazingDamagePerLevel);

    /// <summary>
    /// A negative sum gives 0.
    /// </summary>
    public int GetSmolderingDamage(int ownerLevel) => DamageAt(ownerLevel, SmolderingDamageBase, SmolderingDamagePerLevel);
}
