/*
 * Swaps a weapon's attack for the configured one if the ability is learned and the weapon attacks
 * in a cone. Null means that the weapon keeps its own attack.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>Replaces attacks in a cone.</summary>
[TypeKey<SpiritCaveAbilityModel>("double_shot")]
public sealed class DoubleShotSpiritCaveAbilityModel(SpiritCaveAbilityData data, DoubleShotSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<DoubleShotSpiritCaveAbilityDescription>(data, description)
{
    public WeaponAttackActionDescription? TryOverrideAttackActionType(WeaponDescription weapon) =>
        IsLearned && weapon.AttackActionDescription is ConeWeaponAttackActionDescription ? Description.AttackOverride : null;
}
