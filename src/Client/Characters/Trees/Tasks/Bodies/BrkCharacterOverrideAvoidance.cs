/*
 * Passes a priority and an avoidance flag for each of the two states in one call, so values that
 * the tree leaves at their initial setting are applied too.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Changes how a character gives way to others, standing and walking.</summary>
public sealed class BrkCharacterOverrideAvoidance : ControllerAction
{
    public SharedInt idlePriority = new();
    public SharedBool idleAvoidance = new();
    public SharedInt movePriority = new();
    public SharedBool moveAvoidance = new();

    protected override void Apply(GameCharacterController controller) =>
        controller.Movement.OverrideAvoidance(idlePriority.Value, idleAvoidance.Value, movePriority.Value, moveAvoidance.Value);
}
