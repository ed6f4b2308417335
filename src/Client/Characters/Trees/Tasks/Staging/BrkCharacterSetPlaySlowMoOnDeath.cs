namespace Murvel.Client.Characters;

/// <summary>Time no longer slows down at a death; trees that ask for it go on.</summary>
public sealed class BrkCharacterSetPlaySlowMoOnDeath : ControllerAttempt
{
    public bool playSlowMoOnDeath = true;

    protected override bool Try(GameCharacterController controller) => true;
}
