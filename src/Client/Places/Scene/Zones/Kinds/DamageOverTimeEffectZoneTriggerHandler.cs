/*
 * Builds the settings that the base class applies on entry; duration, tick period and damage come
 * from the description, and the owner counts as attacker.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Hurts once a period.</summary>
[TypeKey<ZoneTriggerHandler>("damage_over_time")]
public sealed class DamageOverTimeEffectZoneTriggerHandler(BattleController battle, DamageOverTimeEffectZoneTriggerDescription zone)
    : EffectZoneTriggerHandler(battle, zone)
{
    /// <summary>
    /// Null spares the owner; in a zone without one, nobody is exempt.
    /// </summary>
    protected override StatusEffectSettings? CreateSettings(CharacterModel target) => target == Owner ? null : new()
    {
        TypeDescription = EffectTypes.DamageOverTime, Character = target, Attacker = Owner,
        Duration = zone.Time, TickPeriod = zone.Period, Amount = zone.Damage,
    };
}
