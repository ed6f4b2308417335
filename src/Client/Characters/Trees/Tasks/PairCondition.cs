using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Tells how a character stands to another, and fails without either.</summary>
public abstract class PairCondition : OwnerCondition
{
    public SharedBrkCharacterModelVariable target = new();

    protected sealed override bool Holds(CharacterModel character) => target.Unwrap is { } other && Holds(character, other);

    protected abstract bool Holds(CharacterModel character, CharacterModel other);
}
