using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character is in a fight.</summary>
public sealed class BrkIsAgro : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.States.Agro.Activated;
}
