/*
 * Reads two replacement attacks for bullets that leap, from which RicochetSpiritCaveAbilityModel
 * picks by level.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>Bullets leap on to further enemies.</summary>
[TypeKey<SpiritCaveAbilityDescription>("ricochet")]
public sealed class RicochetSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    public WeaponAttackActionDescription RicochetAttackOverride { get; } =
        references.BuildTypedDescription<WeaponAttackActionDescription>(id, node.GetNode("ricochet_attack_override"));

    /// <summary>
    /// Built along with the basic one, whatever the level, so both nodes belong in the data. It
    /// replaces the basic attack as a whole and takes no values from it.
    /// </summary>
    public WeaponAttackActionDescription UpgradedRicochetAttackOverride { get; } =
        references.BuildTypedDescription<WeaponAttackActionDescription>(id, node.GetNode("upgraded_ricochet_attack_override"));
}
