using System.Numerics;
using Jitter2.Dynamics;
using Jitter2.LinearMath;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Physics;

/// <summary>
/// Lets the colliders here and below fall, roll and be pushed; it moves the object. While it is kinematic the object is moved
/// by others, and the body pushes what is in its way.
/// </summary>
public sealed class RigidBody : Component
{
    private bool _isKinematic;
    private bool _useGravity = true;
    private float _mass = 1;
    private float _drag;
    private float _angularDrag = 0.05f;
    private float _friction = 0.6f;
    private float _bounce;
    private float _sleepSpeed = 0.2f;

    public bool IsKinematic
    {
        get => _isKinematic;
        set
        {
            _isKinematic = value;
            Apply();
        }
    }

    public bool UseGravity
    {
        get => _useGravity;
        set
        {
            _useGravity = value;
            Apply();
        }
    }

    /// <summary>In kilograms.</summary>
    public float Mass
    {
        get => _mass;
        set
        {
            _mass = Math.Max(value, 0.001f);
            Follower?.Solver.SetMassInertia(_mass);
        }
    }

    /// <summary>The part of its velocity that it loses in a second, roughly.</summary>
    public float Drag
    {
        get => _drag;
        set
        {
            _drag = value;
            Apply();
        }
    }

    public float AngularDrag
    {
        get => _angularDrag;
        set
        {
            _angularDrag = value;
            Apply();
        }
    }

    /// <summary>0 slides without end.</summary>
    public float Friction
    {
        get => _friction;
        set
        {
            _friction = value;
            Apply();
        }
    }

    /// <summary>0 to 1: the part of its speed that it keeps when it hits something.</summary>
    public float Bounce
    {
        get => _bounce;
        set
        {
            _bounce = value;
            Apply();
        }
    }

    /// <summary>Slower than this for a second, in metres per second, it falls asleep until something touches it.</summary>
    public float SleepSpeed
    {
        get => _sleepSpeed;
        set
        {
            _sleepSpeed = value;
            Apply();
        }
    }

    /// <summary>In metres per second.</summary>
    [NotAuthored]
    public Vector3 Velocity
    {
        get => Follower?.Solver.Velocity ?? Vector3.Zero;
        set
        {
            if (Dynamic(out var solver))
                solver.Velocity = value;
        }
    }

    /// <summary>In radians per second about each axis of the world.</summary>
    [NotAuthored]
    public Vector3 AngularVelocity
    {
        get => Follower?.Solver.AngularVelocity ?? Vector3.Zero;
        set
        {
            if (Dynamic(out var solver))
                solver.AngularVelocity = value;
        }
    }

    public bool IsSleeping => Follower is not { Solver.IsActive: true };

    internal Follower? Follower { get; private set; }

    /// <summary>Kilograms times metres per second: heavy bodies gain less speed.</summary>
    public void AddImpulse(Vector3 impulse)
    {
        if (Dynamic(out var solver))
            solver.ApplyImpulse(impulse);
    }

    /// <summary>At a point of the world, so that it may start to spin.</summary>
    public void AddImpulse(Vector3 impulse, Vector3 at)
    {
        if (Dynamic(out var solver))
            solver.ApplyImpulse(impulse, at);
    }

    /// <summary>Starts to turn it about an axis of the world.</summary>
    public void AddTorqueImpulse(Vector3 impulse)
    {
        if (Dynamic(out var solver))
            solver.AngularVelocity += JVector.Transform(impulse, solver.Data.InverseInertiaWorld);
    }

    /// <summary>Changes the speed by as much, whatever the mass.</summary>
    public void AddVelocity(Vector3 change)
    {
        if (Dynamic(out var solver))
            solver.Velocity += (JVector)change;
    }

    /// <summary>A blast, strongest in its centre and gone at its radius.</summary>
    /// <param name="lift">Metres by which the centre is lowered for the direction, so that things fly up.</param>
    public void AddExplosion(float impulse, Vector3 center, float radius, float lift = 0)
    {
        var away = Transform.Position - center;
        var distance = away.Length();
        if (distance >= radius)
            return;
        away.Y += lift;
        var direction = away.LengthSquared() < 1e-8f ? Vector3.UnitY : Vector3.Normalize(away);
        AddImpulse(direction * (impulse * (1 - distance / radius)));
    }

    protected override void OnEnable()
    {
        Follower = Stage.Physics.Bodies.Add(this);
        Follower.Solver.SetMassInertia(_mass);
        Apply();
    }

    protected override void OnDisable()
    {
        if (Follower is { } follower)
            Stage.Physics.Bodies.Remove(follower);
        Follower = null;
    }

    private void Apply()
    {
        if (Follower?.Solver is not { } solver)
            return;
        var type = _isKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        if (solver.MotionType != type)
        {
            solver.MotionType = type;
            if (_isKinematic)
                solver.Velocity = solver.AngularVelocity = default;
        }
        solver.AffectedByGravity = _useGravity;
        solver.Friction = _friction;
        solver.Restitution = _bounce;
        var step = Stage.Physics.SolverStep;
        solver.Damping = (Math.Clamp(_drag * step, 0, 1), Math.Clamp(_angularDrag * step, 0, 1));
        solver.DeactivationThreshold = (_sleepSpeed, _sleepSpeed);
    }

    private bool Dynamic(out Jitter2.Dynamics.RigidBody solver)
    {
        Stage.Physics.Bodies.Refresh();
        solver = Follower?.Solver!;
        return solver is { MotionType: MotionType.Dynamic };
    }
}
