/*
 * Runs the shared update for tasks at a building: it checks the subclass's IsPossible, then
 * IsDone, then the view; the first update also calls Issue, and AwaitCommand gives the result.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Sends a character to a building that has a view, and runs while it is busy there.</summary>
public abstract class BuildingCommandTask : CommandTask
{
    public SharedBrkBuildingVariable building = new();

    protected sealed override BehaviorStatus Update(GameCharacterController controller)
    {
        if (building.Unwrap is not { } model || !IsPossible(controller.Model, model))
            return BehaviorStatus.Failure;
        // Tested after IsPossible, so an override may rely on the type matched there, and before
        // the view lookup, so finished work succeeds even without a view.
        if (IsDone(model))
            return BehaviorStatus.Success;
        if (Context.ControllerOf(model) is not { } view)
            return BehaviorStatus.Failure;
        if (IsFirstUpdate)
            Issue(controller.Command, view);
        return AwaitCommand(controller);
    }

    protected abstract bool IsPossible(CharacterModel character, BuildingModel model);

    protected virtual bool IsDone(BuildingModel model) => false;

    protected abstract void Issue(CharacterCommand command, IBuildingUseTarget view);
}
