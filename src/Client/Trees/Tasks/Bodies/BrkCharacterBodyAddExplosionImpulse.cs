/*
 * Applies an explosion impulse to the character's ragdoll, with the four shared values read when
 * the task runs; without an active skeleton or a ragdoll controller it returns false and pushes
 * nothing.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Bodies;

/// <summary>Throws a fallen body away from a point.</summary>
public sealed class BrkCharacterBodyAddExplosionImpulse : ControllerAttempt
{
    public SharedVector3 position = new();
    public SharedFloat radius = new();
    public SharedFloat impulse = new();
    public SharedFloat upwards = new();

    protected override bool Try(GameCharacterController controller)
    {
        if (controller.ActiveSkeleton?.RagdollController is not { } ragdoll)
            return false;
        ragdoll.AddExplosionImpulse(impulse.Value, position.Value, radius.Value, upwards.Value);
        return true;
    }
}
