/*
 * Reads how far the ability changes a shotgun's area attack, and the share of extra damage that
 * comes with the upgrade.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>A shotgun reaches further and wider and, once upgraded, hits harder.</summary>
[TypeKey<SpiritCaveAbilityDescription>("shotgun")]
public sealed class ShotgunSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    public FxView? ShotFx { get; } = references.FxViews.GetOptional(node, "shot_fx");
    /// <summary>
    /// A flat amount added to the maximum damage, whereas the radius and angle modifiers below are
    /// shares: 0.5 makes the radius one and a half times as large.
    /// </summary>
    public float ShotgunAdditionalMaxDamage { get; } = node.GetFloat("shotgun_additional_max_damage");
    public float ShotgunRadiusModifier { get; } = node.GetFloat("shotgun_radius_modifier");
    public float ShotgunAngleModifier { get; } = node.GetFloat("shotgun_angle_modifier");
    public float UpgradedShotgunDamageModifier { get; } = node.GetFloat("upgraded_shotgun_damage_modifier");

    /// <summary>
    /// The main text shows the same percentage as the upgrade text, at every level.
    /// </summary>
    protected override object[] GetNumbers(int level, World world) => GetUpgradeNumbers(world);

    protected override object[] GetUpgradeNumbers(World world) => [Percent(UpgradedShotgunDamageModifier)];
}
