using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The character carries an item with one tag and without another.</summary>
public sealed class BrkTutorialCharacterHasStack : OwnerCondition
{
    public SharedString includeTagId = new();
    public SharedString excludeTagId = new();

    protected override bool Holds(CharacterModel character) =>
        !includeTagId.IsEmpty() && character.Inventories.HasStackWithTag(includeTagId.Text(), excludeTagId.Value);
}
