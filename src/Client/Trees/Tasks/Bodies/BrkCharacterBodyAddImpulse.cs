/*
 * Applies a list of impulses to a character's ragdoll, all or none: Try first checks that each
 * named part has a rigidbody, then has InWorld prepare each vector and applies it as force or
 * torque.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Bodies;

/// <summary>Pushes and spins parts of a fallen body; none, if one of the parts is missing.</summary>
public sealed class BrkCharacterBodyAddImpulse : ControllerAttempt
{
    public ImpulseRecord[] impulses = [];

    public enum ImpulseType
    {
        Force,
        Torque,
    }

    protected override bool Try(GameCharacterController controller)
    {
        // An empty list passes this check, so the task succeeds without pushing anything.
        if (controller.ActiveSkeleton?.RagdollController is not { } ragdoll
            || !Array.TrueForAll(impulses, impulse => ragdoll.RigidbodyExists(impulse.ragdollPart)))
            return false;
        foreach (var impulse in impulses)
            ragdoll.AddImpulse(impulse.ragdollPart, impulse.InWorld(controller.Model), impulse.impulseType == ImpulseType.Torque);
        return true;
    }

    public sealed class ImpulseRecord
    {
        public ImpulseType impulseType;
        public CharacterRagdollPart ragdollPart;
        public SharedVector3 vector = new();
        public Relativity relativity;
        public SharedVector3 relativePosition = new();

        /// <summary>
        /// Only forces are rotated: Local by the character's rotation, Attacker by a look-at
        /// rotation from relativePosition and the character's position. A torque keeps its vector
        /// whatever its relativity.
        /// </summary>
        public Vector3 InWorld(CharacterModel character) => (impulseType, relativity) switch
        {
            (ImpulseType.Force, Relativity.Local) => Vector3.Transform(vector.Value, Euler.ToRotation(character.Rotation)),
            (ImpulseType.Force, Relativity.Attacker) =>
                Vector3.Transform(vector.Value, Euler.ToRotation(relativePosition.Value.LookAtHelper(character.Position))),
            _ => vector.Value,
        };
    }
}
