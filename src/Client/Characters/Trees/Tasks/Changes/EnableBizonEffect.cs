/*
 * Finds the effects component below the character's controller and switches its two effects. The
 * flags dust and aoeZone choose which are touched, while enableEffect says whether those go on or
 * off.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Switches the dust trail and the marked area of a creature that charges.</summary>
public sealed class EnableBizonEffect : ControllerAttempt
{
    public SharedBool dust = new();
    public SharedBool aoeZone = new();
    public SharedBool enableEffect = new();

    protected override bool Try(GameCharacterController controller)
    {
        // The first match is used; without one the attempt fails.
        if (controller.Owner.Down<BizonEffects>() is not [var effects, ..])
            return false;
        if (dust.Value)
            (enableEffect.Value ? effects.EnableDustTrail : (Action)effects.DisableDustTrail)();
        if (aoeZone.Value)
            (enableEffect.Value ? effects.ShowAoeZone : (Action)effects.HideAoeZone)();
        return true;
    }
}
