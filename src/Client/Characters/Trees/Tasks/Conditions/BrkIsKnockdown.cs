/*
 * Reads the Activated flag of the Knockdown state at the moment of the check.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character is knocked down.</summary>
public sealed class BrkIsKnockdown : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.States.Knockdown.Activated;
}
