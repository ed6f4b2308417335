using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores any of the phrases of a character's type.</summary>
public sealed class BrkGetCharacterRandomPhrase : OwnerAttempt
{
    public SharedString storeResult = new();

    protected override bool Try(CharacterModel character) =>
        (storeResult.Value = character.GetRandomAvatarPhrase(out var phrase) ? phrase : null) is not null;
}
