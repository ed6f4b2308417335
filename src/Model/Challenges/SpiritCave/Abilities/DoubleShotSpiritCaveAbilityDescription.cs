/*
 * Reads the attack that replaces a cone attack, with optional animations for single and double
 * strikes.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>An attack in a cone strikes twice.</summary>
[TypeKey<SpiritCaveAbilityDescription>("double_shot")]
public sealed class DoubleShotSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    public AnimationView? SingleAttackAnimationView { get; } = references.AnimationViews.GetOptional(node, "single_attack_animation_view");
    public AnimationView? DoubleAttackAnimationView { get; } = references.AnimationViews.GetOptional(node, "double_attack_animation_view");

    /// <summary>
    /// Built from a nested node under this ability's own id, so the replacement is a full attack
    /// description that can stand in wherever a weapon's own one is used.
    /// </summary>
    public WeaponAttackActionDescription AttackOverride { get; } =
        references.BuildTypedDescription<WeaponAttackActionDescription>(id, node.GetNode("attack_override"));
}
