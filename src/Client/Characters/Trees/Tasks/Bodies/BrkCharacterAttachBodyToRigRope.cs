/*
 * Detaches the controller from the rope, or moves the character to the rope's height, disables its
 * body and attaches it. It fails if the variable holds no RigRopeController.
 */
using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Hangs a character's body from a rope, or lets it drop.</summary>
public sealed class BrkCharacterAttachBodyToRigRope : ControllerAttempt
{
    public SharedBrkUseTargetVariable rigRope = new();
    public SharedBool detach = new();

    protected override bool Try(GameCharacterController controller)
    {
        if (rigRope.Unwrap is not RigRopeController rope)
            return false;

        if (detach.Value)
        {
            rope.Detach(controller);
            return true;
        }

        // The neck's height above the character's origin: with 1.5 and a hint at 4, the character
        // is put at 2.5.
        var neck = controller.ActiveSkeleton.NeckTransform.Position.Y - controller.Transform.Position.Y;
        controller.Movement.SetCinematicMotionMode(navMeshAgentActive: false);
        controller.Model.SetPosition(controller.Model.Position with { Y = rope.HintPositionForNeck.Position.Y - neck });
        controller.DisableBody(isCinematic: true, blockImpulse: true);
        rope.Attach(controller);
        return true;
    }
}
