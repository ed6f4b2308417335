using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a character's element, or the empty text.</summary>
public sealed class BrkGetCharacterElement : OwnerAction
{
    public SharedString element = new();

    protected override void Apply(CharacterModel character) => element.Value = character.AvatarDescription.Element?.Id ?? "";
}
