/*
 * Gives pistols and rifles a leaping shot in place of their plain one.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>Replaces the plain shots of pistols and rifles.</summary>
[TypeKey<SpiritCaveAbilityModel>("ricochet")]
public sealed class RicochetSpiritCaveAbilityModel(SpiritCaveAbilityData data, RicochetSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<RicochetSpiritCaveAbilityDescription>(data, description)
{
    public WeaponAttackActionDescription? TryOverrideAttackActionType(WeaponDescription weapon)
    {
        // An attack of any type but "simple" is left alone, so a weapon with a special attack
        // keeps it. Null tells the caller that nothing is replaced.
        if (!IsLearned || !(weapon.IsRifle || weapon.IsPistol) || weapon.AttackActionDescription.Type != "simple")
            return null;
        return Level == 2 ? Description.UpgradedRicochetAttackOverride : Description.RicochetAttackOverride;
    }
}
