/*
 * The player and all others sneak through separate states, so IsPlayer chooses which flag is read.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character sneaks.</summary>
public sealed class BrkIsStealth : OwnerCondition
{
    protected override bool Holds(CharacterModel character) =>
        (character.IsPlayer ? character.States.Stealth : character.States.MobStealth).Activated;
}
