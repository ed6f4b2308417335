/*
 * Supplies the base class, which applies and tracks the effect, with one whose tick period is the
 * zone's delay.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Hurts again after each delay.</summary>
[TypeKey<ZoneTriggerHandler>("damage_per_delay")]
public sealed class DamagePerDelayEffectZoneTriggerHandler(BattleController battle, DamagePerDelayEffectZoneTriggerDescription zone)
    : EffectZoneTriggerHandler(battle, zone)
{
    /// <summary>
    /// The owner gets null and so no effect; without an owner the attacker is null and everyone is
    /// a target.
    /// </summary>
    protected override StatusEffectSettings? CreateSettings(CharacterModel target) => target == Owner ? null : new()
    {
        TypeDescription = EffectTypes.DamagePerDelay, Character = target, Attacker = Owner,
        Duration = zone.Time, TickPeriod = zone.Delay, Amount = zone.Damage,
    };
}
