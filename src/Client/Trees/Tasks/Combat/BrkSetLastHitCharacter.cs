using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Combat;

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
