using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The character has at least so many of an item.</summary>
public sealed class BrkIsCharacterContainsItem : ItemCondition
{
    public SharedString itemId = new();
    public SharedInt count = new() { Value = 1 };

    protected override bool HasItems(CharacterModel character) => AmountOf(character, itemId.Text()) >= count.Value;
}
