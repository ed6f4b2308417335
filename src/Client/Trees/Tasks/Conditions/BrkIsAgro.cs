namespace Murvel.Client.Trees.Tasks.Conditions;

/// <summary>The character is in a fight.</summary>
public sealed class BrkIsAgro : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.States.Agro.Activated;
}
