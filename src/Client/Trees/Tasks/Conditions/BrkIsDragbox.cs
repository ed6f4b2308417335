namespace Murvel.Client.Trees.Tasks.Conditions;

/// <summary>The character drags a box.</summary>
public sealed class BrkIsDragbox : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.States.Dragbox.Activated;
}
