/*
 * Reads which creature an ability summons and how many, and shows that creature's weapon damage in
 * the ability's text.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>Creatures fight at the player's side.</summary>
[TypeKey<SpiritCaveAbilityDescription>("summon")]
public sealed class SummonSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    public AvatarDescription? Avatar { get; } = references.Avatars.GetOptional(node, "avatar_id");
    public AvatarDescription? UpgradedAvatar { get; } = references.Avatars.GetOptional(node, "upgraded_avatar_id");
    public int Amount { get; } = node.GetInt("amount");
    public int AmountPerUpgrade { get; } = node.GetInt("amount_per_upgrade");

    /// <summary>
    /// Without an upgraded avatar, an upgraded ability keeps summoning the plain one; null is left
    /// only if that is missing too.
    /// </summary>
    public AvatarDescription? GetAvatar(bool isUpgraded) => isUpgraded ? UpgradedAvatar ?? Avatar : Avatar;

    /// <summary>
    /// Shows 0 when there is no avatar to take a weapon from.
    /// </summary>
    protected override object[] GetNumbers(int level, World world) =>
        [GetAvatar(level > 1) is { } avatar ? GetWeaponDamage(avatar.DefaultWeapon, world) : 0];
}
