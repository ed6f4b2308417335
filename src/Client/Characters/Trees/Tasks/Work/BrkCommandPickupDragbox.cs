/*
 * Issues the pickup command once, on the first update, so that later updates wait through
 * AwaitCommand instead of starting it again; an empty target variable fails on any update.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Walks to a box and takes it up.</summary>
public sealed class BrkCommandPickupDragbox : CommandTask
{
    public SharedBrkUseTargetVariable useTarget = new();

    protected override BehaviorStatus Update(GameCharacterController controller)
    {
        if (useTarget.Unwrap is not { } target)
            return BehaviorStatus.Failure;
        if (IsFirstUpdate)
            controller.Command.PickupDragbox(target, this);
        return AwaitCommand(controller);
    }
}
