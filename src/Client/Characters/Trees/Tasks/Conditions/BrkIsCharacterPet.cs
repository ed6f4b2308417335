using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character is one of the player's pets.</summary>
public sealed class BrkIsCharacterPet : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.IsPet;
}
