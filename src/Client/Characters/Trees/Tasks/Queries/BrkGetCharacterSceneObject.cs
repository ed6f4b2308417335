/*
 * Stores the owner of the character's controller, or null when there is no controller, and
 * succeeds only if the stored value is not null.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the object of a character's controller.</summary>
public sealed class BrkGetCharacterSceneObject : OwnerAttempt
{
    public SharedSceneObject storeResult = new();

    protected override bool Try(CharacterModel character) => (storeResult.Value = Context.ControllerOf(character)?.Owner) is not null;
}
