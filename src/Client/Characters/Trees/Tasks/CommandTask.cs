using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives a character a command, and stops that command, but nobody else's, when it ends.</summary>
public abstract class CommandTask : BrkAction
{
    public SharedBrkCharacterModelVariable owner = new();

    private bool _isIssued;

    /// <summary>The next update gives the command.</summary>
    protected bool IsFirstUpdate => !_isIssued;

    public sealed override BehaviorStatus OnUpdate()
    {
        if (Context.ControllerOf(owner.Unwrap) is not { } controller)
            return BehaviorStatus.Failure;
        var status = Update(controller);
        _isIssued = true;
        return status;
    }

    public override void OnEnd()
    {
        _isIssued = false;
        if (Context.ControllerOf(owner.Unwrap)?.Command is { } command && command.IsCurrentOwner(this))
            command.Stop();
    }

    protected abstract BehaviorStatus Update(GameCharacterController controller);

    protected BehaviorStatus AwaitCommand(GameCharacterController controller) =>
        controller.Command.IsCurrentOwner(this) ? BehaviorStatus.Running : BehaviorStatus.Success;
}
