/*
 * Goes through the listed ids until AmountOf gives more than zero for one; an empty list gives
 * false.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The character has one of these items.</summary>
public sealed class BrkIsCharacterContainsAnyItem : ItemCondition
{
    public SharedStringList itemIds = new();

    protected override bool HasItems(CharacterModel character)
    {
        foreach (var itemId in itemIds.Value)
        {
            if (AmountOf(character, itemId) > 0)
                return true;
        }

        return false;
    }
}
