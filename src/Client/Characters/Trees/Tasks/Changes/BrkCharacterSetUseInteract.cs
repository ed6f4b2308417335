using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lets the player use a character, or not.</summary>
public sealed class BrkCharacterSetUseInteract : ControllerAction
{
    public SharedBool enabled = new();

    protected override void Apply(GameCharacterController controller) => controller.SetUseInteract(enabled.Value);
}
