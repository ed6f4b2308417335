/*
 * Passes while the Stun state of the checked character is activated.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character is stunned.</summary>
public sealed class BrkIsStun : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.States.Stun.Activated;
}
