/*
 * Adds up the base and upgrade values of the bow ability, giving 0 until it is learned.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>The extra arrows and their damage. Only the first upgrade counts.</summary>
[TypeKey<SpiritCaveAbilityModel>("archer")]
public sealed class ArcherSpiritCaveAbilityModel(SpiritCaveAbilityData data, ArcherSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<ArcherSpiritCaveAbilityDescription>(data, description)
{
    /// <summary>
    /// With Amount 2 and AmountPerUpgrade 1 this gives 0, then 2, then 3. No weapon is checked
    /// here, unlike in GetDamageModifier.
    /// </summary>
    public int GetAdditionalArrowsCount() => IsLearned ? Description.Amount + (IsUpgraded ? Description.AmountPerUpgrade : 0) : 0;

    public float GetDamageModifier(WeaponDescription weapon) =>
        IsLearned && weapon.IsBow ? Description.DamageModifier + (IsUpgraded ? Description.DamageModifierPerUpgrade : 0) : 0;
}
