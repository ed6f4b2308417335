namespace Murvel.Client.Trees.Tasks.Conditions;

/// <summary>The character is in auto mode.</summary>
public sealed class BrkIsAuto : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.States.Auto.Activated;
}
