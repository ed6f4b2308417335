/*
 * Adds fire to area attacks of shotguns: a shot effect, a damage effect and a burn on the target.
 * IsApplied is the one condition behind them all, so what is seen and what is dealt start
 * together.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>The burn of a shotgun's hits.</summary>
[TypeKey<SpiritCaveAbilityModel>("fire_shotgun")]
public sealed class FireShotgunSpiritCaveAbilityModel(
    SpiritCaveAbilityData data, FireShotgunSpiritCaveAbilityDescription description, World world)
    : SpiritCaveAbilityModel<FireShotgunSpiritCaveAbilityDescription>(data, description)
{
    /// <summary>
    /// Both parts are needed: a shotgun whose attack is not an area attack does not burn. The
    /// pattern is also false, without throwing, for a null weapon.
    /// </summary>
    public bool IsApplied(WeaponDescription weapon) => IsLearned && weapon is { IsShotgun: true, AttackActionDescription.IsAoe: true };

    public string? TryGetShotEffectOverride(WeaponDescription weapon) => IsApplied(weapon) ? Description.ShotFx?.Prefab : null;

    public DamageEffectType TryGetAdditionalDamageEffect(WeaponDescription weapon) =>
        IsApplied(weapon) ? DamageEffectType.Fire : DamageEffectType.None;

    /// <summary>
    /// The damage of a tick is worked out at the time of the hit, and the player's character is
    /// named as the attacker along with the weapon used.
    /// </summary>
    public StatusEffectSettings? TryGetStatusEffectOnAttack(CharacterModel target, WeaponDescription weapon) =>
        !IsApplied(weapon) ? null : new()
        {
            TypeDescription = world.References.BuiltinStatusEffectTypes.BurnDamageOverTime,
            Character = target,
            Duration = Description.Duration,
            TickPeriod = Description.Period,
            Amount = Description.GetDamage(world),
            Attacker = world.Player.Character,
            WeaponDescription = weapon,
        };
}
