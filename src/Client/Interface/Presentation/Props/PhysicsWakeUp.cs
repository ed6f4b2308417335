using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Sets how slow a body must be to fall asleep; with 0 it never does.</summary>
public sealed class PhysicsWakeUp : Component
{
    [Authored] private RigidBody _rigidbody;

    /// <summary>Metres a second.</summary>
    public float SleepThreshold { get; set; }

    protected override void OnStart() => _rigidbody.SleepSpeed = SleepThreshold;
}
