/*
 * Works in two ways, both started on the first update and then polled through the parkour state.
 * Without a useTarget it starts the movement itself, from the character's position to the end
 * point; with one, UsePlace issues a command along the place's route.
 */
using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lets a character jump or climb to a point, and runs until it has arrived.</summary>
public sealed class BrkCharacterParkour : CommandTask
{
    public SharedString parkourProfile = new();
    public SharedVector3 end = new();
    public SharedBool isLookAtEnd = new();
    public SharedBrkUseTargetVariable useTarget = new();
    public SharedBool autoReleaseCinematicMode = new() { Value = true };

    protected override bool IsCarriedThrough => true;

    protected override BehaviorStatus Update(GameCharacterController controller)
    {
        // A useTarget that is set but holds no ParkourController fails in UsePlace; it doesn't
        // fall back to the end point.
        if (!useTarget.IsNone)
            return UsePlace(controller);
        if (IsFirstUpdate)
        {
            controller.Movement.StartParkour(
                parkourProfile.Text(), controller.Model.Position, end.Value, autoReleaseCinematicMode.Value, isLookAtEnd.Value, null);
        }

        return controller.Model.States.Parkour.Activated ? BehaviorStatus.Running : BehaviorStatus.Success;
    }

    private BehaviorStatus UsePlace(GameCharacterController controller)
    {
        if (useTarget.Unwrap is not ParkourController place)
            return BehaviorStatus.Failure;

        if (IsFirstUpdate)
            controller.Command.Parkour(place, place.Route, autoReleaseCinematicMode.Value, this);
        // An inactive parkour state alone doesn't mean success here, so AwaitCommand settles the
        // result.
        return controller.Model.States.Parkour.Activated ? BehaviorStatus.Running : AwaitCommand(controller);
    }
}
