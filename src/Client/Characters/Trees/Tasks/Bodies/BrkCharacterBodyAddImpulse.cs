/*
 * Applies a list of impulses to the ragdoll of the active skeleton. Try checks the ragdoll and the
 * parts first, then turns each record's vector into world space with InWorld and passes it on with
 * its type.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Mathematics;
using Murvel.Shared.Extensions;
using static Murvel.Model.Pets.HitImpulseDescription;

namespace Murvel.Client.Characters;

/// <summary>Pushes and spins parts of a fallen body; none, if one of the parts is missing.</summary>
public sealed class BrkCharacterBodyAddImpulse : ControllerAttempt
{
    public ImpulseRecord[] impulses = [];

    protected override bool Try(GameCharacterController controller)
    {
        // The check covers the whole list before the first push, so a failure leaves the body
        // untouched. An empty list passes and succeeds.
        if (controller.ActiveSkeleton.RagdollController is not { } ragdoll
            || !Array.TrueForAll(impulses, impulse => ragdoll.RigidbodyExists((int)impulse.ragdollPart)))
            return false;
        foreach (var impulse in impulses)
            ragdoll.AddImpulse((int)impulse.ragdollPart, impulse.InWorld(controller.Model), impulse.impulseType);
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
        /// Only forces are turned: local ones with the character's rotation, attacker ones along
        /// the line from relativePosition to the character. Other pairs use the vector as it is.
        /// </summary>
        public Vector3 InWorld(CharacterModel character) => (impulseType, relativity) switch
        {
            (ImpulseType.Force, Relativity.local) => Vector3.Transform(vector.Value, Euler.ToRotation(character.Rotation)),
            (ImpulseType.Force, Relativity.attacker) =>
                Vector3.Transform(vector.Value, Angles.LookRotation(character.Position - relativePosition.Value, Vector3.UnitY)),
            _ => vector.Value,
        };
    }
}
