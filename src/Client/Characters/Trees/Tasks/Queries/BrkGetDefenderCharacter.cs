using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Stores the first of those who defend a character.</summary>
public sealed class BrkGetDefenderCharacter : OwnerAttempt
{
    public SharedBrkCharacterModelVariable storeResult = new();

    protected override bool Try(CharacterModel character) =>
        storeResult.Store(character.Taming.Defenders is [var first, ..] ? first : null);
}
