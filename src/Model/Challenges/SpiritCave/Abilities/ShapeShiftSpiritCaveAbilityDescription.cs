/*
 * Names the avatar and weapon the player takes on, both looked up by id among the shared
 * descriptions, and an optional attack effect.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>The player takes a creature's shape and weapon.</summary>
[TypeKey<SpiritCaveAbilityDescription>("shape_shift")]
public sealed class ShapeShiftSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    public AvatarViewDescription AvatarView { get; } = references.AvatarsView[node.GetString("avatar_view_id")];
    public WeaponDescription Weapon { get; } = references.Weapons[node.GetString("weapon_id")];
    public FxView? AttackEffect { get; } = references.FxViews.GetOptional(node, "attack_effect");

    /// <summary>
    /// The number in the text is the damage of the creature's weapon in this world, so it follows
    /// that weapon's data rather than the ability's level.
    /// </summary>
    protected override object[] GetNumbers(int level, World world) => [GetWeaponDamage(Weapon, world)];
}
