/*
 * Harvests the resource until its amount falls below 1, and issues the command again whenever this
 * task doesn't own the current one.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gathers a resource until nothing is left.</summary>
public sealed class BrkHarvestAction : CommandTask
{
    public SharedBrkResourceObjectVariable resource = new();

    protected override BehaviorStatus Update(GameCharacterController controller)
    {
        if (resource.Unwrap is not { } model)
            return BehaviorStatus.Failure;
        // Comes before the detached check, so a resource that is both used up and detached counts
        // as success, not failure.
        if (model.Amount < 1)
            return BehaviorStatus.Success;
        if (model.CheckLivePoolDetached())
            return BehaviorStatus.Failure;

        if (!controller.Command.IsCurrentOwner(this))
        {
            if (Context.LocationController.GetResourceController(model) is not { } view)
                return BehaviorStatus.Failure;
            controller.Command.Harvest(view, oneHit: false, isPlayer: false, this);
        }

        return BehaviorStatus.Running;
    }
}
