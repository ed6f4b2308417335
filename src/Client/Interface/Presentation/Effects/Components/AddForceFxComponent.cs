/*
 * Pushes each body once when RigidbodiesFxComponent calls Push at the spawn. Tick then compares
 * the effect's age with _lifeTime and makes the bodies kinematic, without colliders, as soon as it
 * is exceeded. OnDespawn undoes this before the base class stops the bodies and puts them back, so
 * the next life starts with bodies that can move and collide.
 */
using System.Numerics;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Gives bodies one push and freezes them after a while.</summary>
public sealed class AddForceFxComponent : RigidbodiesFxComponent
{
    [Authored] private Vector3 _force;
    [Authored] private Vector3 _torque;
    [Authored] private float _lifeTime;

    /// <summary>Force and torque are meant in the world's axes, otherwise in each body's own.</summary>
    [Authored] private bool _isLocal;

    private bool _isFrozen;

    public override void Tick() => Freeze(FxObject.Age > _lifeTime);

    public override void OnDespawn()
    {
        Freeze(false);
        base.OnDespawn();
    }

    protected override void Push(RigidBody body)
    {
        var axes = _isLocal ? Quaternion.Identity : body.Transform.Rotation;
        body.AddImpulse(Vector3.Transform(_force, axes));
        body.AddTorqueImpulse(Vector3.Transform(_torque, axes));
    }

    private void Freeze(bool frozen)
    {
        // Tick asks on every call, so only a change of state walks all bodies and colliders.
        if (frozen == _isFrozen)
            return;
        _isFrozen = frozen;
        foreach (var body in Bodies)
        {
            body.IsKinematic = frozen;
            foreach (var collider in body.Owner.Down<Collider>(inactive: true))
                collider.Enabled = !frozen;
        }
    }
}
