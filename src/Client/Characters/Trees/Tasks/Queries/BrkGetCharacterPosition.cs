/*
 * Stores the position as of this run; the value doesn't follow the character if it moves later.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores where a character is.</summary>
public sealed class BrkGetCharacterPosition : OwnerAction
{
    public SharedVector3 storeResult = new();

    protected override void Apply(CharacterModel character) => storeResult.Value = character.Position;
}
