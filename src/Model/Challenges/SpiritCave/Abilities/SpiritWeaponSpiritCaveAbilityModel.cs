/*
 * Once learned, this ability swaps the attack action of melee weapons, adds an effect to their
 * shots and changes their damage. Each method checks IsApplied, so an unlearned ability or a
 * ranged weapon gives null, 0 or an untouched value.
 */
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>The changes to melee attacks.</summary>
[TypeKey<SpiritCaveAbilityModel>("spirit_weapon")]
public sealed class SpiritWeaponSpiritCaveAbilityModel(SpiritCaveAbilityData data, SpiritWeaponSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<SpiritWeaponSpiritCaveAbilityDescription>(data, description)
{
    public bool IsApplied(WeaponDescription weapon) => IsLearned && weapon.IsMelee;

    public WeaponAttackActionDescription? TryOverrideAttackActionType(WeaponDescription weapon) =>
        !IsApplied(weapon) ? null : weapon.AttackActionDescription.IsAoe ? Description.ConeAttackOverride : Description.MeleeAttackOverride;

    public FxView? TryGetShotAdditionalEffect(WeaponDescription weapon) =>
        !IsApplied(weapon) ? null : weapon.AttackActionDescription.IsAoe ? Description.RadiusEffect : Description.ConeEffect;

    /// <summary>
    /// Needs level 2 or more, while the other changes start at level 1.
    /// </summary>
    public float GetDamageModifier(WeaponDescription weapon) => IsUpgraded && IsApplied(weapon) ? Description.MeleeDamageModifier : 0;

    /// <summary>
    /// Replaces the value instead of adding to it; otherwise the caller's number stands.
    /// </summary>
    public void TryModifyMaxDamage(WeaponDescription weapon, ref float maxDamage)
    {
        if (IsApplied(weapon))
            maxDamage = Description.MeleeMaxDamage;
    }
}
