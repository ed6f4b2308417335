/*
 * Reads the numbers and attack animations of the bow ability. Each value comes as a base and an
 * extra for the upgrade, which ArcherSpiritCaveAbilityModel adds together.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>A bow shoots more arrows at once.</summary>
[TypeKey<SpiritCaveAbilityDescription>("archer")]
public sealed class ArcherSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    public int Amount { get; } = node.GetInt("amount");
    public int AmountPerUpgrade { get; } = node.GetInt("amount_per_upgrade");
    /// <summary>
    /// A fraction, not a percentage, is kept apart from its upgrade part so that the model alone
    /// decides which parts count.
    /// </summary>
    public float DamageModifier { get; } = node.GetFloat("damage_modifier");
    public float DamageModifierPerUpgrade { get; } = node.GetFloat("damage_modifier_per_upgrade");

    /// <summary>
    /// May be null, so whoever plays the attack needs an animation to fall back on.
    /// </summary>
    public AnimationView? HorizontalAttackAnimationView { get; } =
        references.AnimationViews.GetOptional(node, "horizontal_attack_animation_view");

    public AnimationView? VerticalAttackAnimationView { get; } =
        references.AnimationViews.GetOptional(node, "vertical_attack_animation_view");
}
