using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character can't be hurt at present.</summary>
public sealed class BrkIsCharacterImmortal : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.Immortal.IsImmortal;
}
