using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Shows or hides a character's field of view, if it has one.</summary>
public sealed class BrkCharacterEnableVisionOfSight : ControllerAction
{
    public SharedBool enable = new();

    protected override void Apply(GameCharacterController controller) => controller.VisionOfSightController?.SetActive(enable.Value);
}
