/*
 * Empties the shared target variable, resets the last hit, switches the agro state off, and ends
 * the character's actions and movement through DropActions.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Lets a character forget its fight.</summary>
public sealed class BrkCombatFinish : OwnerAction
{
    public SharedBrkCharacterModelVariable currentTarget = new();

    protected override void Apply(CharacterModel character)
    {
        currentTarget.Unwrap = null;
        character.ResetLastHit();
        character.States.Agro.Set(false);
        character.DropActions();
    }
}
