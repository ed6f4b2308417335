/*
 * Hands the id to the weapon's SwitchDefault; a null id arrives there as an empty string.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives a character another built-in weapon.</summary>
public sealed class BrkCharacterSwitchWeapon : OwnerAction
{
    public SharedString weaponId = new();

    protected override void Apply(CharacterModel character) => character.Weapon.SwitchDefault(weaponId.Text());
}
