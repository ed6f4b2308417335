using System.Numerics;
using Jitter2.Collision.Shapes;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Physics;

/// <summary>
/// A solid shape, or an area that notices what enters it. It belongs to the nearest <see cref="RigidBody"/> here or above and
/// moves with it; without one it stays where its object is put.
/// </summary>
public abstract class Collider : Component
{
    private bool _isTrigger;
    private Vector3 _center;

    /// <summary>Lets everything through and reports it to the <see cref="ITriggerListener"/>s.</summary>
    public bool IsTrigger
    {
        get => _isTrigger;
        set => Set(ref _isTrigger, value);
    }

    /// <summary>The middle of the shape, from the object's place.</summary>
    public Vector3 Center
    {
        get => _center;
        set => Set(ref _center, value);
    }

    /// <summary>The body that it belongs to; it is known once the collider is switched on.</summary>
    [NotAuthored]
    public RigidBody? Body { get; internal set; }

    /// <summary>The box around it in its object's space, known also while it is switched off.</summary>
    public abstract Bounds LocalBounds { get; }

    public Bounds WorldBounds => LocalBounds.Moved(Transform.World);

    /// <summary>
    /// The solver's side of it, null while it is switched off. That of a trigger is its own, whatever body it belongs to.
    /// </summary>
    internal Follower? Follower { get; set; }

    internal RigidBodyShape[] Shapes { get; set; } = [];

    /// <summary>Tells colliders apart in an order that is the same on every run.</summary>
    internal int Number { get; set; }

    /// <summary>The colliders that meet it, if either is a trigger.</summary>
    internal List<Collider> Touching { get; } = [];

    /// <summary>The shapes in the space of a body.</summary>
    /// <param name="place">From the collider's object, without its scale, to the body.</param>
    /// <param name="solidBody">The body moves by itself, so open surfaces won't do.</param>
    internal abstract IEnumerable<RigidBodyShape> CreateShapes(Placement place, Vector3 scale, bool solidBody);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsRunning)
            Stage.Physics.Bodies.Rebuild(this);
    }

    protected override void OnEnable() => Stage.Physics.Bodies.Add(this);

    protected override void OnDisable() => Stage.Physics.Bodies.Remove(this);
}
