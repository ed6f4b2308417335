/*
 * Copies the AvatarId as it stands; without an owner, storeResult keeps what it held.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a character's type.</summary>
public sealed class BrkGetCharacterAvatarId : OwnerAction
{
    public SharedString storeResult = new();

    protected override void Apply(CharacterModel character) => storeResult.Value = character.AvatarId;
}
