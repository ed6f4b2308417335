using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Shakes the camera, the more the nearer the character is.</summary>
public sealed class BrkCharacterShakeCamera : ControllerAction
{
    public SharedFloat power = new();
    public SharedFloat time = new();

    protected override void Apply(GameCharacterController controller) => controller.ShakeCamera(power.Value, time.Value);
}
