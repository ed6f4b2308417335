using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Marks a character that won't be there when the player returns.</summary>
public sealed class BrkCharacterSetLeaving : OwnerAction
{
    public SharedBool leaving = new();

    protected override void Apply(CharacterModel character) => character.SetLeaving(leaving.Value);
}
