using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;

namespace Murvel.Platform.Animation;

/// <summary>
/// Lets the body of the <see cref="Skeleton"/> on this object fall down. Its parts are in the order of the rig. While it is
/// limp nobody else may pose the bones.
/// </summary>
public sealed class Ragdoll : Component
{
    private RigidBody[] _bodies = [];
    private CharacterJoint[] _joints = [];
    private CapsuleCollider[] _colliders = [];

    /// <summary>Of the whole body, in kilograms.</summary>
    public float Mass { get; set; } = 70;

    public float Drag { get; set; } = 0.2f;

    public float AngularDrag { get; set; } = 1.5f;

    public bool IsLimp { get; private set; }

    public IReadOnlyList<RigidBody> Bodies => _bodies;

    /// <summary>Each on the same object as its body.</summary>
    public IReadOnlyList<CharacterJoint> Joints => _joints;

    public IReadOnlyList<Collider> Colliders => _colliders;

    /// <param name="velocity">What the body was doing before, in metres per second.</param>
    public void GoLimp(Vector3 velocity = default)
    {
        Switch(true);
        foreach (var body in _bodies)
            body.Velocity = velocity;
    }

    /// <summary>The bones stay as they lie, until something poses them.</summary>
    public void Stiffen() => Switch(false);

    protected override void OnCreate()
    {
        if (Get<Skeleton>() is not { } skeleton)
        {
            Stage.Log.Error("a ragdoll needs a skeleton on its object", this);
            return;
        }
        var parts = skeleton.Rig.Ragdoll;
        _bodies = parts.Select(part => AddBody(skeleton.Bones[part.Bone].Owner, part)).ToArray();
        _colliders = parts.Select(part => AddCollider(skeleton.Bones[part.Bone].Owner, part)).ToArray();
        _joints = parts.Select(part => AddJoint(skeleton.Bones[part.Bone].Owner, part)).ToArray();
    }

    private void Switch(bool limp)
    {
        IsLimp = limp;
        foreach (var body in _bodies)
            body.Enabled = limp;
        foreach (var collider in _colliders)
            collider.Enabled = limp;
        foreach (var joint in _joints)
            joint.Enabled = limp && joint.ConnectedBody is not null;
    }

    private RigidBody AddBody(SceneObject bone, RagdollPart part) => Switched<RigidBody>(bone, body =>
    {
        body.Mass = Mass * part.Weight;
        body.Drag = Drag;
        body.AngularDrag = AngularDrag;
    });

    private static CapsuleCollider AddCollider(SceneObject bone, RagdollPart part)
    {
        bone.Layer = Layers.Find("RagdollPhysics");
        return Switched<CapsuleCollider>(bone, capsule =>
        {
            capsule.Center = (part.From + part.To) / 2;
            capsule.Axis = part.To - part.From;
            capsule.Radius = part.Radius;
            capsule.Height = Vector3.Distance(part.From, part.To) + 2 * part.Radius;
        });
    }

    private CharacterJoint AddJoint(SceneObject bone, RagdollPart part) => Switched<CharacterJoint>(bone, joint =>
    {
        joint.ConnectedBody = part.Parent < 0 ? null : _bodies[part.Parent];
        joint.Axis = part.To - part.From;
        joint.Limits = part.Joint;
    });

    /// <summary>A copied object has its parts already.</summary>
    private static T Switched<T>(SceneObject bone, Action<T> setUp) where T : Component, new()
    {
        if (bone.Get<T>() is { } known)
        {
            setUp(known);
            return known;
        }
        return bone.Add<T>(made =>
        {
            made.Enabled = false;
            setUp(made);
        });
    }
}
