using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character does nothing, and is under no command.</summary>
public sealed class BrkCharacterIdle : OwnerCondition
{
    protected override bool Holds(CharacterModel character) =>
        character.Actions.IsEmpty && !character.Movement.IsLockAsAction && Context.ControllerOf(character)?.Command.IsActive != true;
}
