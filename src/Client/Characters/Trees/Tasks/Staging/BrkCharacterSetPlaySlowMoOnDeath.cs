namespace Murvel.Client.Characters;

/// <summary>Whether time slows down for a moment when the character dies near the player.</summary>
public sealed class BrkCharacterSetPlaySlowMoOnDeath : ControllerAttempt
{
    public bool playSlowMoOnDeath = true;

    protected override bool Try(GameCharacterController controller)
    {
        controller.SetPlaySlowMoOnDeath(playSlowMoOnDeath);
        return true;
    }
}
