/*
 * Hands the value of enable to the character's Drunk state each time the task is applied.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Makes a character drunk, or sober.</summary>
public sealed class BrkCharacterDrunkStateEnable : OwnerAction
{
    public SharedBool enable = new();

    protected override void Apply(CharacterModel character) => character.Drunk.Set(enable.Value);
}
