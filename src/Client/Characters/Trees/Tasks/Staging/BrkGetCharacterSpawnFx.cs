using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the effect with which those of a character's element appear.</summary>
public sealed class BrkGetCharacterSpawnFx : OwnerAttempt
{
    public SharedString storeResult = new();

    protected override bool Try(CharacterModel character) =>
        (storeResult.Value = character.AvatarDescription.Element?.SpawnFx?.Id) is not null;
}
