using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character is in auto mode.</summary>
public sealed class BrkIsAuto : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.States.Auto.Activated;
}
