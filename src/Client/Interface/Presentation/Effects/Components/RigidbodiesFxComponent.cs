using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Pushes rigid bodies at the spawn, and has them back in their places for the next one.</summary>
public abstract class RigidbodiesFxComponent : FxComponent
{
    private readonly List<(Vector3 Position, Quaternion Rotation)> _rigidbodiesInitPositions = [];

    [Authored] private RigidBody[]? _rigidbodies;

    /// <summary>All below the effect unless the template lists some.</summary>
    protected RigidBody[] Bodies => _rigidbodies ??= [.. Owner.Down<RigidBody>(inactive: true)];

    public override void OnSpawn(GameManager? gameManager, FxObject fxObject)
    {
        base.OnSpawn(gameManager, fxObject);
        foreach (var body in Bodies)
        {
            _rigidbodiesInitPositions.Add((body.Transform.LocalPosition, body.Transform.LocalRotation));
            Push(body);
        }
    }

    public override void OnDespawn()
    {
        for (var i = 0; i < _rigidbodiesInitPositions.Count; i++)
        {
            var body = Bodies[i];
            body.Velocity = body.AngularVelocity = Vector3.Zero;
            (body.Transform.LocalPosition, body.Transform.LocalRotation) = _rigidbodiesInitPositions[i];
        }
        _rigidbodiesInitPositions.Clear();
        base.OnDespawn();
    }

    protected abstract void Push(RigidBody body);
}
