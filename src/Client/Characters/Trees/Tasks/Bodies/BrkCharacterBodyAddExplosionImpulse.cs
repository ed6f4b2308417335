/*
 * Applies one explosion to all rigid bodies of the active skeleton's ragdoll, and fails if it has
 * none.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Throws a fallen body away from a point.</summary>
public sealed class BrkCharacterBodyAddExplosionImpulse : ControllerAttempt
{
    public SharedVector3 position = new();
    public SharedFloat radius = new();
    public SharedFloat impulse = new();
    public SharedFloat upwards = new();

    protected override bool Try(GameCharacterController controller)
    {
        if (controller.ActiveSkeleton.RagdollController is not { } ragdoll)
            return false;
        // Each body gets its share by mass: of impulse 100, a body of 10 in a TotalWeight of 50
        // gets 20.
        foreach (var body in ragdoll.RagdollRigidbodies)
            body.AddExplosion(impulse.Value * body.Mass / ragdoll.TotalWeight, position.Value, radius.Value, upwards.Value);
        return true;
    }
}
