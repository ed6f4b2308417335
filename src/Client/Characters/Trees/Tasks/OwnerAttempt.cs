using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Tries something with a character, and fails without one.</summary>
public abstract class OwnerAttempt : InstantAction
{
    public SharedBrkCharacterModelVariable owner = new();

    protected sealed override bool Try() => owner.Unwrap is { } character && Try(character);

    protected abstract bool Try(CharacterModel character);
}
