/*
 * The first update checks the heights and issues the parkour command; later ones run while the
 * parkour state is activated, then compare heights. Target and place are read anew on each update,
 * so losing either one fails the task midway.
 */
using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Climbs or jumps after a target, if that leads from the character's level to the target's.</summary>
public sealed class BrkCharacterChaseParkour : CommandTask
{
    /// <summary>Metres of height.</summary>
    private const float SameLevel = 0.25f, Arrived = 0.1f;

    public SharedBrkCharacterModelVariable target = new();
    public SharedBrkUseTargetVariable useTarget = new();
    public SharedBool autoReleaseCinematicMode = new() { Value = true };

    protected override bool IsCarriedThrough => true;

    protected override BehaviorStatus Update(GameCharacterController controller)
    {
        if (target.Unwrap is not { Position.Y: var goal } || useTarget.Unwrap is not ParkourController { Route: var route } place)
            return BehaviorStatus.Failure;

        var height = controller.Model.Position.Y;
        if (IsFirstUpdate)
        {
            // Only heights count: a character at 0.2 may take a route that starts at 0, one at 0.3
            // may not.
            if (MathF.Abs(height - route.Start.Y) > SameLevel || MathF.Abs(goal - route.End.Y) > SameLevel)
                return BehaviorStatus.Failure;
            controller.Command.Parkour(place, route, autoReleaseCinematicMode.Value, this);
            return BehaviorStatus.Running;
        }

        if (controller.Model.States.Parkour.Activated)
            return BehaviorStatus.Running;
        // The goal is the target's present height, so if the target has changed level meanwhile,
        // AwaitCommand decides the result.
        return MathF.Abs(height - goal) <= Arrived ? BehaviorStatus.Success : AwaitCommand(controller);
    }
}
