namespace Murvel.Client.Characters;

/// <summary>Gives a character a visible field of view.</summary>
public sealed class BrkCharacterInitVisionOfSight : ControllerAction
{
    protected override void Apply(GameCharacterController controller) => controller.InitVisionOfSight();
}
