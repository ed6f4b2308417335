using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lets the tree steer a drunk character.</summary>
public sealed class BrkCharacterEnableDrunkBehaviourControl : ControllerAction
{
    public SharedBool enable = new();

    protected override void Apply(GameCharacterController controller) => controller.IsDrunkBehaviourControl = enable.Value;
}
