/*
 * Shares one cold effect per character among cold zones: entry finds or creates it and adds this
 * handler to its EffectSources, exit takes the handler out again.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Chills and slows for as long as a character is in any such zone.</summary>
[TypeKey<ZoneTriggerHandler>("cold")]
public sealed class ColdZoneTriggerHandler(BattleController battle, ColdZoneTriggerDescription zone) : ZoneTriggerHandler(battle, zone)
{
    public override void Process(CharacterModel target, bool enter)
    {
        var cold = target.StatusEffects.GetByType<ColdTrailDamageOverTimeStatusEffect>();
        // Leaving skips the victim test, so a character whose relation to the owner changed inside
        // is still released.
        if (!enter)
            cold?.EffectSources.Remove(this);
        else if (IsVictim(target, zone.AffectFriends))
            (cold ?? Chill(target))?.EffectSources.Add(this);
    }

    /// <summary>
    /// Runs only when there is no cold effect yet; a further zone joins as a source without passing
    /// its own numbers.
    /// </summary>
    private ColdTrailDamageOverTimeStatusEffect? Chill(CharacterModel target) =>
        target.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = EffectTypes.ColdDamageOverTime, Character = target, Attacker = Owner, Duration = -1,
            TickPeriod = zone.ColdDamagePeriod, Amount = zone.GetDamage(Owner?.Level ?? 0), Modifier = zone.SlowdownAmount,
        }) as ColdTrailDamageOverTimeStatusEffect;
}
