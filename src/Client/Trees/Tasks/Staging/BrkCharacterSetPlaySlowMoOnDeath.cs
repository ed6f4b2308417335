namespace Murvel.Client.Trees.Tasks.Staging;

/// <summary>Says whether time slows down when a character dies.</summary>
public sealed class BrkCharacterSetPlaySlowMoOnDeath : ControllerAction
{
    public bool playSlowMoOnDeath = true;

    protected override void Apply(GameCharacterController controller) => controller.SetPlaySlowMoOnDeath(playSlowMoOnDeath);
}
