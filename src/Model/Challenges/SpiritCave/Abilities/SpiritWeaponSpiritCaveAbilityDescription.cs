/*
 * Reads what a melee weapon gains: a replacement attack for each of two kinds of weapon, the
 * effects to show and the damage values. Both attacks are built from nested nodes under this
 * ability's id, whatever weapon the player holds, so both nodes belong in the data.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>A melee weapon strikes an area and, once upgraded, harder.</summary>
[TypeKey<SpiritCaveAbilityDescription>("spirit_weapon")]
public sealed class SpiritWeaponSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    /// <summary>For a weapon that hits one target.</summary>

    public WeaponAttackActionDescription MeleeAttackOverride { get; } =
        references.BuildTypedDescription<WeaponAttackActionDescription>(id, node.GetNode("melee_attack_override"));

    /// <summary>For one that hits an area already.</summary>

    public WeaponAttackActionDescription ConeAttackOverride { get; } =
        references.BuildTypedDescription<WeaponAttackActionDescription>(id, node.GetNode("cone_attack_override"));

    /// <summary>
    /// Either effect may be null, so the code that shows them has to cope without one.
    /// </summary>
    public FxView? ConeEffect { get; } = references.FxViews.GetOptional(node, "cone_effect");
    public FxView? RadiusEffect { get; } = references.FxViews.GetOptional(node, "radius_effect");
    /// <summary>
    /// A share, shown as a percentage in the texts.
    /// </summary>
    public float MeleeDamageModifier { get; } = node.GetFloat("melee_damage_modifier");
    public float MeleeMaxDamage { get; } = node.GetFloat("melee_max_damage");

    /// <summary>
    /// The level is not used: the main text and the upgrade text give the same number.
    /// </summary>
    protected override object[] GetNumbers(int level, World world) => GetUpgradeNumbers(world);

    protected override object[] GetUpgradeNumbers(World world) => [Percent(MeleeDamageModifier)];
}
