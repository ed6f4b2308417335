/*
 * Takes the target's position at the moment of the call; with an empty target it fails and turns
 * nothing.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Turns a character towards another.</summary>
public sealed class BrkCharacterLookTo : OwnerAttempt
{
    public SharedBrkCharacterModelVariable target = new();

    protected override bool Try(CharacterModel character)
    {
        if (target.Unwrap is not { } other)
            return false;
        character.SetDirectionTo(other.Position);
        return true;
    }
}
