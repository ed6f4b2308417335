/*
 * Asks the character's inventories as a whole whether they are empty.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character carries nothing.</summary>
public sealed class BrkHasEmptyInventory : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.Inventories.IsEmpty();
}
