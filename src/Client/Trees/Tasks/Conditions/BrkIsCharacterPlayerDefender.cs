/*
 * Asks the owner's taming whether the other character is its defender; an empty defender variable
 * makes the condition false.
 */
using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Conditions;

/// <summary>The second character defends the owner.</summary>
public sealed class BrkIsCharacterPlayerDefender : OwnerCondition
{
    public SharedBrkCharacterModelVariable defender = new();

    protected override bool Holds(CharacterModel character) => defender.Unwrap is { } other && character.Taming.IsCharacterDefender(other);
}
