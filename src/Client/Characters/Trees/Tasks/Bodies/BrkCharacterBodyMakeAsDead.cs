namespace Murvel.Client.Characters;

/// <summary>Lets a living character fall like a dead one.</summary>
public sealed class BrkCharacterBodyMakeAsDead : ControllerAction
{
    protected override void Apply(GameCharacterController controller) => controller.DisableBody(true, false);
}
