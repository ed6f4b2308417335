/*
 * Asks the Taming of the checked character about the one in the second variable, and fails if that
 * variable is empty.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The second character defends the owner.</summary>
public sealed class BrkIsCharacterPlayerDefender : OwnerCondition
{
    public SharedBrkCharacterModelVariable defender = new();

    protected override bool Holds(CharacterModel character) => defender.Unwrap is { } other && character.Taming.IsCharacterDefender(other);
}
