namespace Murvel.Client.Trees.Tasks.Changes;

/// <summary>Gives a character a visible field of view.</summary>
public sealed class BrkCharacterInitVisionOfSight : ControllerAction
{
    protected override void Apply(GameCharacterController controller) => controller.InitVisionOfSight();
}
