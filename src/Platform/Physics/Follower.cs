using System.Numerics;
using Jitter2.Dynamics;
using Murvel.Platform.Objects;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Murvel.Platform.Physics;

/// <summary>
/// Ties one body of the solver to one transform. A dynamic body moves the transform; any other follows it, with the velocity
/// that lets it push what is in its way.
/// </summary>
internal sealed class Follower
{
    // Beyond this an object was put somewhere else and did not move there.
    private const float LongestMove = 2;

    private int _version;
    private Vector3 _scale;

    public Follower(SolverBody solver, Transform transform, RigidBody? rigidBody)
    {
        Solver = solver;
        Transform = transform;
        RigidBody = rigidBody;
        solver.Tag = this;
        Place();
    }

    public SolverBody Solver { get; }

    public Transform Transform { get; }

    /// <summary>Null for colliders that have no body of their own.</summary>
    public RigidBody? RigidBody { get; }

    public List<Collider> Colliders { get; } = [];

    /// <summary>From the transform to the centre of mass, which is the solver's origin.</summary>
    public Vector3 MassCenter { get; private set; }

    /// <summary>It is not where it was in the last step.</summary>
    public bool Moved { get; set; } = true;

    /// <summary>Its place in the order of a step: parents first, else as before.</summary>
    public (int Depth, int Index) Rank { get; set; }

    public Placement Origin => new(Transform.Position + Vector3.Transform(MassCenter, Transform.Rotation), Transform.Rotation);

    public bool IsDynamic => Solver.MotionType == MotionType.Dynamic;

    public void SetMassCenter(Vector3 center)
    {
        MassCenter = center;
        Place();
    }

    /// <summary>Puts the body where the transform is.</summary>
    public void Place()
    {
        var origin = Origin;
        Solver.Position = origin.Position;
        Solver.Orientation = origin.Rotation;
        _version = Transform.Version;
        _scale = Transform.Scale;
        Moved = true;
    }

    /// <summary>The object was stretched, so its shapes don't fit any more.</summary>
    public bool IsStretched => _version != Transform.Version && Vector3.DistanceSquared(_scale, Transform.Scale) > 1e-8f;

    public void BeginStep(float seconds)
    {
        if (_version == Transform.Version)
        {
            if (Solver.MotionType == MotionType.Kinematic && Solver.Velocity != default)
                Rest();
            return;
        }
        var origin = Origin;
        var way = origin.Position - (Vector3)Solver.Position;
        if (IsDynamic || Solver.Shapes.Count == 0 || Colliders.TrueForAll(static collider => collider.IsTrigger) || way.Length() > LongestMove)
        {
            Place();
            if (Solver.MotionType == MotionType.Kinematic)
                Rest();
            return;
        }
        _version = Transform.Version;
        Moved = true;
        if (Solver.MotionType == MotionType.Static)
            Solver.MotionType = MotionType.Kinematic;
        Solver.Velocity = way / seconds;
        Solver.AngularVelocity = Spin(origin.Rotation * Quaternion.Conjugate(Solver.Orientation)) / seconds;
    }

    /// <summary>Moves the transform to where the solver brought the body.</summary>
    public void Carry()
    {
        var rotation = Quaternion.Normalize(Solver.Orientation);
        Transform.SetWorld(Solver.Position - Vector3.Transform(MassCenter, rotation), rotation);
        Moved = true;
    }

    /// <summary>What moved the transform so far is known: its parents were carried as well.</summary>
    public void Settle()
    {
        _ = Transform.World;
        _version = Transform.Version;
    }

    private void Rest()
    {
        Solver.Velocity = default;
        Solver.AngularVelocity = default;
    }

    /// <summary>The rotation as an axis as long as the angle in radians.</summary>
    private static Vector3 Spin(Quaternion turn)
    {
        if (turn.W < 0)
            turn = -turn;
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        var sine = axis.Length();
        return sine < 1e-6f ? default : axis / sine * (2 * MathF.Atan2(sine, turn.W));
    }
}
