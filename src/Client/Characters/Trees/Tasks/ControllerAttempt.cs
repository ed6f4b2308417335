using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Tries something with a character's controller, and fails without one.</summary>
public abstract class ControllerAttempt : OwnerAttempt
{
    protected sealed override bool Try(CharacterModel character) => Context.ControllerOf(character) is { } controller && Try(controller);

    protected abstract bool Try(GameCharacterController controller);
}
