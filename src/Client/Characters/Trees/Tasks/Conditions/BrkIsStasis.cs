using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character is frozen, as while it is being caught.</summary>
public sealed class BrkIsStasis : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.States.Stasis.Activated;
}
