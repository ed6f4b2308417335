using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The pet is too hurt to fight or work.</summary>
public sealed class BrkIsWounded : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.States.Wounded.Activated;
}
