/*
 * Raises the mosquito stat by amount with its fraction cut off: 2.9 adds 2, and 0.5 adds nothing.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Adds to a character's mosquito bites.</summary>
public sealed class BrkCharacterIncrementMosquito : OwnerAction
{
    public SharedDouble amount = new();

    protected override void Apply(CharacterModel character) => character.Stats.Mosquito.Amount += (int)amount.Value;
}
