using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Tells something of a character, and fails without one.</summary>
public abstract class OwnerCondition : BrkConditional
{
    public SharedBrkCharacterModelVariable owner = new();

    protected sealed override bool Holds() => owner.Unwrap is { } character && Holds(character);

    protected abstract bool Holds(CharacterModel character);
}
