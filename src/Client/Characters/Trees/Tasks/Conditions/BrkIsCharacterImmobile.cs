using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character is of a type that never moves.</summary>
public sealed class BrkIsCharacterImmobile : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.AvatarDescription.Immobile;
}
