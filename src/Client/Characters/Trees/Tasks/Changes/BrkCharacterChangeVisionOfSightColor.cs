using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Colours a character's field of view for a fight, or for peace.</summary>
public sealed class BrkCharacterChangeVisionOfSightColor : ControllerAction
{
    public SharedBool agro = new();

    protected override void Apply(GameCharacterController controller) =>
        controller.VisionOfSightController?.ChangeColor(agro.Value);
}
