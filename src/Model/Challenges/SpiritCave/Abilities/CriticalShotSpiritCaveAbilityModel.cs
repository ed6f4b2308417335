/*
 * Makes shots of pistols and rifles critical once the ability is learned, and adds an effect and
 * lightning to them.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>The sure critical hit of firearms.</summary>
[TypeKey<SpiritCaveAbilityModel>("critical_shot")]
public sealed class CriticalShotSpiritCaveAbilityModel(SpiritCaveAbilityData data, CriticalShotSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<CriticalShotSpiritCaveAbilityDescription>(data, description)
{
    /// <summary>
    /// 1 is the whole chance. The two methods below also take a result other than 0 as the sign
    /// that the ability applies to the weapon, so a change here changes them too.
    /// </summary>
    public float GetCriticalChanceIncrement(WeaponDescription weapon) => IsLearned && (weapon.IsPistol || weapon.IsRifle) ? 1 : 0;

    public string? TryGetShotEffectOverride(WeaponDescription weapon) =>
        GetCriticalChanceIncrement(weapon) != 0 ? Description.ShotFx?.Prefab : null;

    public DamageEffectType TryGetAdditionalDamageEffect(WeaponDescription weapon) =>
        GetCriticalChanceIncrement(weapon) != 0 ? DamageEffectType.Lightning : DamageEffectType.None;
}
