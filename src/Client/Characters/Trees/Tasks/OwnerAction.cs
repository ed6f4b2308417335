using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Does something with a character, and fails only without one.</summary>
public abstract class OwnerAction : OwnerAttempt
{
    protected sealed override bool Try(CharacterModel character)
    {
        Apply(character);
        return true;
    }

    protected abstract void Apply(CharacterModel character);
}
