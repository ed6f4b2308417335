/*
 * Lends the player a weapon as a status effect, so that the base class takes it back on exit if
 * the effect is continuous.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Puts another weapon into the player's hands.</summary>
[TypeKey<ZoneTriggerHandler>("override_weapon")]
public sealed class OverrideWeaponEffectZoneTriggerHandler(BattleController battle, OverrideWeaponEffectZoneTriggerDescription zone)
    : EffectZoneTriggerHandler(battle, zone)
{
    /// <summary>
    /// Null for anyone but the player; the weapon is looked up by its id at each entry.
    /// </summary>
    protected override StatusEffectSettings? CreateSettings(CharacterModel target) => !target.IsPlayer ? null : new()
    {
        TypeDescription = EffectTypes.OverrideWeapon, Duration = zone.Time, WeaponDescription = World.References.Weapons[zone.WeaponId],
    };
}
