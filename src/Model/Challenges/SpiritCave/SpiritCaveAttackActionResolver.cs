/*
 * Picks the attack action for the weapon the player now holds, by asking up to three abilities in
 * a fixed order and falling back to the given default.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Challenges;

/// <summary>Lets abilities change the kind of the player's attack.</summary>
public sealed class SpiritCaveAttackActionResolver(SpiritCaveAbilitiesModel abilities, World world)
{
    /// <summary>
    /// Looked up once, which suffices because the models are kept for good and check their own
    /// level on each call.
    /// </summary>
    private readonly SpiritWeaponSpiritCaveAbilityModel? _spiritWeapon = abilities.Get<SpiritWeaponSpiritCaveAbilityModel>();
    private readonly RicochetSpiritCaveAbilityModel? _ricochet = abilities.Get<RicochetSpiritCaveAbilityModel>();
    private readonly DoubleShotSpiritCaveAbilityModel? _doubleShot = abilities.Get<DoubleShotSpiritCaveAbilityModel>();

    public WeaponAttackActionDescription ModifyAttackActionType(WeaponAttackActionDescription defaultAction)
    {
        var weapon = world.Player.Character.Weapon.Description;
        // The first ability with an answer wins, so a spirit weapon override hides the two below
        // it.
        return _spiritWeapon?.TryOverrideAttackActionType(weapon)
            ?? _ricochet?.TryOverrideAttackActionType(weapon)
            ?? _doubleShot?.TryOverrideAttackActionType(weapon)
            ?? defaultAction;
    }
}
