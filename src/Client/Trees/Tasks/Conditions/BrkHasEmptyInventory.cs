/*
 * Holds when the character's inventories, asked as a whole, report that they are empty.
 */
namespace Murvel.Client.Trees.Tasks.Conditions;

/// <summary>The character carries nothing.</summary>
public sealed class BrkHasEmptyInventory : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.Inventories.IsEmpty();
}
