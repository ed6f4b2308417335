/*
 * Hands the base class a rage effect with three modifiers, whose meaning depends on the field each
 * is put in.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Enrages.</summary>
[TypeKey<ZoneTriggerHandler>("rage")]
public sealed class RageZoneTriggerHandler(BattleController battle, RageZoneTriggerDescription zone)
    : EffectZoneTriggerHandler(battle, zone)
{
    /// <summary>
    /// Never null, so whoever passes the zone's relation filter is enraged, the owner included.
    /// </summary>
    protected override StatusEffectSettings CreateSettings(CharacterModel target) => new()
    {
        TypeDescription = EffectTypes.Rage, Duration = zone.Duration,
        Modifier = (float)zone.DmgModifier, SecondaryModifier = (float)zone.DefModifier, ThirdModifier = (float)zone.SpeedupModifier,
    };
}
