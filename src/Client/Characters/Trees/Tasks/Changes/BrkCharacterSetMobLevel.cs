/*
 * Sets the level of a character that isn't the player; for the player it rejects the call before
 * the level is touched.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Sets the level of anyone but the player.</summary>
public sealed class BrkCharacterSetMobLevel : OwnerAttempt
{
    public SharedInt level = new();

    protected override bool Try(CharacterModel character)
    {
        if (character.IsPlayer)
            return this.Reject("BehaviorDesigner: BrkCharacterSetMobLevel is denied for player");
        character.SetLevel(level.Value);
        return true;
    }
}
