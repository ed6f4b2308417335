namespace Murvel.Client.Characters;

/// <summary>Lets a character walk by itself again after a cutscene.</summary>
public sealed class BrkCharacterFinishCinematic : ControllerAction
{
    protected override void Apply(GameCharacterController controller) => controller.Movement.FinishAnyUnmoveMotionMode();
}
