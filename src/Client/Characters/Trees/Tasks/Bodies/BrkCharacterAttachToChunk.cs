namespace Murvel.Client.Characters;

/// <summary>Lets a character move with the ground under it.</summary>
public sealed class BrkCharacterAttachToChunk : ControllerAction
{
    protected override void Apply(GameCharacterController controller) => controller.SnapToChunk();
}
