using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character is under a command to attack.</summary>
public sealed class BrkIsCharacterAttacking : OwnerCondition
{
    protected override bool Holds(CharacterModel character) =>
        Context.IsInBattle(character) && Context.ControllerOf(character)?.Command.IsCurrentTarget<AttackCharacterCommandTarget>() == true;
}
