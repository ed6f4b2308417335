/*
 * Hangs a ragdoll by its first rigid body from two joints with a loose body between them. Attach
 * brings the loose body to the neck and connects both joints; Detach lets go and puts it back at
 * the rope's start. The end joint's connected body is the only record of who hangs here.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A rope from which a limp body can hang.</summary>
public sealed class RigRopeController : BehaviourObjectController
{
    private static readonly Vector3 ReleaseTorque = new(0, -1.5f, 0);

    [Authored] private CharacterJoint _ropeStartJoint;
    [Authored] private CharacterJoint _ropeEndJoint;
    [Authored] private RigidBody _ropeEndBody;

    [Authored] public Transform HintPositionForNeck { get; private set; }

    public void Attach(GameCharacterController character)
    {
        if (character.ActiveSkeleton.RagdollController is not { } ragdoll)
            return;

        ragdoll.EnableAutoFreeze(false);
        if (!ragdoll.RigidbodyExists(0))
            return;

        // Both bodies must be in place before the joints are connected, because the anchors are
        // taken at that moment.
        _ropeEndBody.Transform.Position = character.ActiveSkeleton.NeckTransform.Position;
        _ropeEndBody.Owner.SetActive(true);
        Connect(_ropeStartJoint, _ropeEndBody);
        Connect(_ropeEndJoint, ragdoll.RagdollRigidbodies[0]);
    }

    public void Detach(GameCharacterController character)
    {
        // Somebody who hangs elsewhere, or not at all, leaves this rope as it is.
        if (character.ActiveSkeleton.RagdollController is not { } ragdoll || !ragdoll.RigidbodyExists(0)
            || ragdoll.RagdollRigidbodies[0] != _ropeEndJoint.ConnectedBody)
            return;

        ragdoll.RagdollRigidbodies[0].AddTorqueImpulse(ReleaseTorque);
        Connect(_ropeEndJoint, null);
        Connect(_ropeStartJoint, null);
        _ropeEndBody.Owner.SetActive(false);
        _ropeEndBody.Transform.SetWorld(_ropeStartJoint.Transform.Position, _ropeStartJoint.Transform.Rotation);
    }

    /// <summary>A joint takes its anchors from where the bodies are when it is switched on.</summary>
    private static void Connect(CharacterJoint joint, RigidBody? body)
    {
        // Switched off even if it was on, so that switching it on takes new anchors.
        joint.Enabled = false;
        joint.ConnectedBody = body;
        joint.Enabled = body is not null;
    }
}
