using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Chooses how a character will die, and where its soul flies.</summary>
public sealed class BrkCharacterSetDeathEffect : ControllerAction
{
    public SharedString deathEffectId = new();
    public SharedVector3 targetPosition = new();

    protected override void Apply(GameCharacterController controller)
    {
        if (!deathEffectId.IsEmpty())
            controller.DeathEffectController.SetDeathEffect(deathEffectId.Text());
        controller.DeathEffectController.SetProjectilePosition(targetPosition.Value);
    }
}
