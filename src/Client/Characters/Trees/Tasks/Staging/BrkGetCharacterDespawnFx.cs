using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the effect with which those of a character's element vanish.</summary>
public sealed class BrkGetCharacterDespawnFx : OwnerAttempt
{
    public SharedString storeResult = new();

    protected override bool Try(CharacterModel character) =>
        (storeResult.Value = character.AvatarDescription.Element?.DespawnFx?.Id) is not null;
}
