/*
 * Turns the description's effect type, duration and amount into settings for the base class.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Gives any effect that one number describes.</summary>
[TypeKey<ZoneTriggerHandler>("status_effect_p1")]
public sealed class StatusEffectP1ZoneTriggerHandler(BattleController battle, StatusEffectP1ZoneTriggerDescription zone)
    : EffectZoneTriggerHandler(battle, zone)
{
    /// <summary>
    /// The amount goes in twice, as a float and cut to a whole number: 2.7 arrives as 2.7 and 2.
    /// </summary>
    protected override StatusEffectSettings CreateSettings(CharacterModel target) => new()
    {
        TypeDescription = zone.StatusEffectType, Character = target, Duration = zone.Duration, TickPeriod = 1,
        Modifier = (float)zone.Amount, Amount = (int)zone.Amount, ZeroChance = true,
    };
}
