using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character holds an item as its weapon.</summary>
public sealed class BrkIsCharacterWeaponArmed : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.Weapon.Stack is not null;
}
