/*
 * Passes the shared power to the controller's movement, which adds it to the character's drunk
 * disorientation.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Changes;

/// <summary>Lets a character stagger more.</summary>
public sealed class BrkCharacterAddDrunkDisorientation : ControllerAction
{
    public SharedFloat power = new();

    protected override void Apply(GameCharacterController controller) => controller.Movement.AddDrunkDisorientation(power.Value);
}
