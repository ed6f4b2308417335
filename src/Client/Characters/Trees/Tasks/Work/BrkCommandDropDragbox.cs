/*
 * Issues the drop command on the first update only, then lets AwaitCommand report on its progress;
 * if the target variable becomes empty meanwhile, the task fails.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Carries a box to its place.</summary>
public sealed class BrkCommandDropDragbox : CommandTask
{
    public SharedBrkUseTargetVariable useTarget = new();

    protected override BehaviorStatus Update(GameCharacterController controller)
    {
        if (useTarget.Unwrap is not { } target)
            return BehaviorStatus.Failure;
        if (IsFirstUpdate)
            controller.Command.DropDragbox(target, this);
        return AwaitCommand(controller);
    }
}
