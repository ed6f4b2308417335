/*
 * Moves a limb between attached and cut by changing its joint, parent and physics together. Init
 * must come first and while the limb is in place, because it records the parent, the local place
 * and the joint's partner that CutLimb(false) brings back.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>A limb of a limp body that can be cut off and put back.</summary>
[Authored]
public sealed class CharacterRagdollLimb
{
    private SceneObject? _cutLimbsContainer;
    private RigidBody? _connectedBody;
    private SceneObject? _parent;
    private (Vector3 Position, Quaternion Rotation, Vector3 Scale) _place;

    /// <summary>Holds to the limb while that is off.</summary>
    [Authored] public CharacterJoint MainLimbJoint { get; private set; }

    [Authored] public Transform CutLimbTransform { get; private set; }

    [Authored] public RigidBody CutLimbRigidbody { get; private set; }

    [Authored] public Collider CutLimbCollider { get; private set; }

    public FxSpawner[] LimbBloodFx { get; set; } = [];

    public void Init(SceneObject cutLimbsContainer)
    {
        var limb = CutLimbTransform;
        (_cutLimbsContainer, _connectedBody, _parent) = (cutLimbsContainer, MainLimbJoint.ConnectedBody, limb.Owner.Parent);
        // Local values, so the limb fits again wherever the body has moved since.
        _place = (limb.LocalPosition, limb.LocalRotation, limb.LocalScale);
        CutLimb(false);
    }

    public void CutLimb(bool cut)
    {
        // Comes before the limb changes its parent or place, so the anchors are taken from where
        // the bodies are at the time of the call.
        Connect(cut ? CutLimbRigidbody : _connectedBody);
        var limb = CutLimbTransform;
        limb.Owner.SetParent(cut ? _cutLimbsContainer : _parent);
        // Must follow the change of parent, as the stored values are relative to the old one.
        if (!cut)
            (limb.LocalPosition, limb.LocalRotation, limb.LocalScale) = _place;
        SetLimbPhysics(cut);
        if (cut)
            Array.ForEach(LimbBloodFx, static blood => blood.Spawn());
    }

    /// <summary>
    /// While attached, the limb is kinematic and has no collider, so it follows its parent instead
    /// of falling.
    /// </summary>
    private void SetLimbPhysics(bool enablePhysics)
    {
        (CutLimbRigidbody.IsKinematic, CutLimbRigidbody.UseGravity) = (!enablePhysics, enablePhysics);
        CutLimbCollider.Enabled = enablePhysics;
    }

    /// <summary>A joint takes its anchors from where the bodies are when it is switched on.</summary>
    private void Connect(RigidBody? body)
    {
        // A joint that was off stays off and takes its anchors when it is next switched on.
        var isOn = MainLimbJoint.Enabled;
        MainLimbJoint.Enabled = false;
        MainLimbJoint.ConnectedBody = body;
        MainLimbJoint.Enabled = isOn;
    }
}
