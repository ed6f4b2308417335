/*
 * Shares one fire effect per character among fire zones, each of which adds itself as a source on
 * entry and withdraws on exit. The effect gets both the blazing and the smoldering numbers when it
 * is lit, so nothing has to be passed on leaving.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Sets alight; the burning goes on more weakly after the last fire is left.</summary>
[TypeKey<ZoneTriggerHandler>("fire")]
public sealed class FireZoneTriggerHandler(BattleController battle, FireZoneTriggerDescription zone) : ZoneTriggerHandler(battle, zone)
{
    public override void Process(CharacterModel target, bool enter)
    {
        var fire = target.StatusEffects.GetByType<FireDamageOverTimeStatusEffect>();
        // Only the source is withdrawn; switching the effect off here would cut the smoldering
        // short.
        if (!enter)
            fire?.EffectSources.Remove(this);
        else if (IsVictim(target, zone.AffectFriends))
            (fire ?? Ignite(target))?.EffectSources.Add(this);
    }

    /// <summary>
    /// Called only for those not yet burning, with damage taken from the level of this zone's
    /// owner.
    /// </summary>
    private FireDamageOverTimeStatusEffect? Ignite(CharacterModel target) => target.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
    {
        TypeDescription = EffectTypes.FireDamageOverTime, Character = target, Attacker = Owner, Duration = zone.SmolderingTime,
        TickPeriod = zone.BlazingDamagePeriod, Amount = zone.GetBlazingDamage(Owner?.Level ?? 0),
        SecondaryTickPeriod = zone.SmolderingDamagePeriod, SecondaryAmount = zone.GetSmolderingDamage(Owner?.Level ?? 0),
    }) as FireDamageOverTimeStatusEffect;
}
