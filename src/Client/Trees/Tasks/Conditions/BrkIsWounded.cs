namespace Murvel.Client.Trees.Tasks.Conditions;

/// <summary>The pet is too hurt to fight or work.</summary>
public sealed class BrkIsWounded : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.States.Wounded.Activated;
}
