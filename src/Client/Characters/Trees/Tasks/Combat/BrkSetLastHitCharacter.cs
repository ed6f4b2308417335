using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Lets a character take another for the one who hit it last.</summary>
public sealed class BrkSetLastHitCharacter : OwnerAttempt
{
    public SharedBrkCharacterModelVariable attacker = new();

    protected override bool Try(CharacterModel character)
    {
        if (attacker.Unwrap is not { } other)
            return false;
        character.SetLastHitCharacterBehaviourCrutch(other);
        return true;
    }
}
