/*
 * Passes while the Drunk part of the checked character reports itself active.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character is drunk.</summary>
public sealed class BrkIsDrunk : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.Drunk.IsActive;
}
