namespace Murvel.Client.Characters;

/// <summary>Does something with a character's controller, and fails only without one.</summary>
public abstract class ControllerAction : ControllerAttempt
{
    protected sealed override bool Try(GameCharacterController controller)
    {
        Apply(controller);
        return true;
    }

    protected abstract void Apply(GameCharacterController controller);
}
