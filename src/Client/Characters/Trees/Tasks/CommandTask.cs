using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives a character a command. When it ends, it stops that command, but nobody else's, and none that is carried through.</summary>
public abstract class CommandTask : BrkAction
{
    public SharedBrkCharacterModelVariable owner = new();

    private bool _isIssued;

    /// <summary>The next update gives the command.</summary>
    protected bool IsFirstUpdate => !_isIssued;

    /// <summary>Nobody stops in the middle of a jump.</summary>
    protected virtual bool IsCarriedThrough => false;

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
        if (!IsCarriedThrough && Context.ControllerOf(owner.Unwrap)?.Command is { } command && command.IsCurrentOwner(this))
            command.Stop();
    }

    protected abstract BehaviorStatus Update(GameCharacterController controller);

    protected BehaviorStatus AwaitCommand(GameCharacterController controller) =>
        controller.Command.IsCurrentOwner(this) ? BehaviorStatus.Running : BehaviorStatus.Success;
}
