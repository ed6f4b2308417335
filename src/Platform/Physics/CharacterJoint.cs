using System.Numerics;
using Jitter2.Dynamics.Constraints;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Murvel.Platform.Physics;

/// <summary>
/// Holds the rigid body of this object to another one, at this object's place, and lets it turn as far as a limb would. The
/// limits count from the pose in which both objects have the same rotation.
/// </summary>
public sealed class CharacterJoint : Component
{
    private readonly List<Constraint> _constraints = [];
    private (SolverBody, SolverBody) _pair;

    /// <summary>Without one it is held where it is in the world.</summary>
    public RigidBody? ConnectedBody { get; set; }

    /// <summary>The limb's direction at rest.</summary>
    public Vector3 Axis { get; set; } = -Vector3.UnitY;

    public JointLimits Limits { get; set; } = new(-40, 40, 40, 40);

    internal void Connect()
    {
        // They are gone when a body was switched off meanwhile.
        if (_constraints.Count > 0 && _constraints[0].IsValid)
            return;
        Disconnect();
        if (Get<RigidBody>()?.Follower is not { } own)
            return;
        if (ConnectedBody is not null && ConnectedBody.Follower is null)
            return;
        var world = Stage.Physics.Solver;
        var other = ConnectedBody?.Follower?.Solver ?? world.NullBody;
        _pair = (own.Solver, other);
        Stage.Physics.Pairs.Join(own.Solver, other);

        // The solver takes limits from the pose that it sees now, so it is shown the one at rest.
        var (position, rotation) = (own.Solver.Position, own.Solver.Orientation);
        Vector3 anchor = Transform.Position;
        Add<BallSocket>(world, other, own.Solver).Initialize(anchor);
        own.Solver.Orientation = other.Orientation;
        Limit(world, other, own.Solver, other.Orientation);
        (own.Solver.Position, own.Solver.Orientation) = (position, rotation);
    }

    protected override void OnEnable() => Stage.Physics.Joints.Add(this);

    protected override void OnDisable()
    {
        Stage.Physics.Joints.Remove(this);
        Disconnect();
    }

    internal void Disconnect()
    {
        if (_constraints.Count == 0)
            return;
        Stage.Physics.Pairs.Part(_pair.Item1, _pair.Item2);
        foreach (var constraint in _constraints)
        {
            if (constraint.IsValid)
                Stage.Physics.Solver.Remove(constraint);
        }
        _constraints.Clear();
    }

    private void Limit(Jitter2.World world, SolverBody other, SolverBody own, Quaternion rest)
    {
        var across = Vector3.Transform(Vector3.UnitX, rest);
        if (Limits.Swing <= 0)
        {
            Add<HingeAngle>(world, other, own).Initialize(across, AngularLimit.FromDegree(Limits.BendMin, Limits.BendMax));
            return;
        }
        var axis = Vector3.Normalize(Axis);
        var middle = (Limits.BendMin + Limits.BendMax) / 2;
        var bend = Math.Clamp((Limits.BendMax - Limits.BendMin) / 2, 1, 170);
        var limb = Vector3.Transform(axis, rest);
        var center = Vector3.Transform(axis, rest * Angles.FromEuler(middle, 0, 0));
        Add<EllipticalConeLimit>(world, other, own).Initialize(
            center, limb, Vector3.Cross(across, center),
            AngularLimit.FromDegree(0, bend), AngularLimit.FromDegree(0, Math.Clamp(Limits.Swing, 1, 170)));
        Add<TwistAngle>(world, other, own).Initialize(limb, limb, AngularLimit.FromDegree(-Limits.Twist, Limits.Twist));
    }

    private T Add<T>(Jitter2.World world, SolverBody first, SolverBody second) where T : Constraint, new()
    {
        var constraint = world.CreateConstraint<T>(first, second);
        _constraints.Add(constraint);
        return constraint;
    }
}
