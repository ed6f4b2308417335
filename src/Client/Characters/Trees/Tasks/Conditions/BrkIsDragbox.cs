using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character drags a box.</summary>
public sealed class BrkIsDragbox : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.States.Dragbox.Activated;
}
