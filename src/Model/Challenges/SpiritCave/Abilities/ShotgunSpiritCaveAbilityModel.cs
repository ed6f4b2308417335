/*
 * Changes the area attack of shotguns: a higher maximum damage, a larger cone and a shot effect
 * once learned, and more damage once upgraded. The checks all go through IsApplied, so other
 * weapons pass through unchanged.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>The changes to a shotgun's area attack.</summary>
[TypeKey<SpiritCaveAbilityModel>("shotgun")]
public sealed class ShotgunSpiritCaveAbilityModel(SpiritCaveAbilityData data, ShotgunSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<ShotgunSpiritCaveAbilityDescription>(data, description)
{
    public float GetDamageModifier(WeaponDescription weapon) =>
        IsUpgraded && IsApplied(weapon) ? Description.UpgradedShotgunDamageModifier : 0;

    public string? TryGetShotEffectOverride(WeaponDescription weapon) => IsApplied(weapon) ? Description.ShotFx?.Prefab : null;

    /// <summary>
    /// Adds to the caller's value in place, so it must be called once for each calculation; a
    /// second call would add the amount again.
    /// </summary>
    public void TryModifyMaxDamage(WeaponDescription weapon, ref float maxDamage)
    {
        if (IsApplied(weapon))
            maxDamage += Description.ShotgunAdditionalMaxDamage;
    }

    public void TryModifyConeAttack(WeaponDescription weapon, ref float radius, ref float angle)
    {
        if (!IsApplied(weapon))
            return;
        // Growth is relative: a radius of 4 with a modifier of 0.25 becomes 5. A modifier of 0
        // changes nothing.
        radius *= 1 + Description.ShotgunRadiusModifier;
        angle *= 1 + Description.ShotgunAngleModifier;
    }

    private bool IsApplied(WeaponDescription weapon) => IsLearned && weapon is { IsShotgun: true, AttackActionDescription.IsAoe: true };
}
