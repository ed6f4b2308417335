using System.Numerics;
using Jitter2;
using Jitter2.Collision;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Physics;

/// <summary>
/// Rigid bodies, rays and triggers of a stage. Nothing moves by itself: the game calls <see cref="Step"/> at the end of its
/// simulation tick.
/// </summary>
public sealed class PhysicsWorld
{
    /// <summary>As far as rays go, in metres.</summary>
    public const float Farthest = 1e5f;

    // The solver wants shorter steps than the game makes.
    private const float LongestSolverStep = 0.02f;

    private readonly World _solver = new() { SolveMode = SolveMode.Deterministic, SubstepCount = 2 };
    private readonly ContactTracker _contacts;
    private readonly DynamicTree.RayCastFilterPre _counts;
    private int _mask;
    private bool _triggersCount;

    internal PhysicsWorld(Stage stage)
    {
        Bodies = new BodyStore(_solver);
        Pairs = new PairFilter(Bodies, Layers);
        _solver.BroadPhaseFilter = Pairs;
        _contacts = new ContactTracker(_solver.DynamicTree, Bodies, Layers, stage.Log);
        _counts = Counts;
        Gravity = new Vector3(0, -9.81f, 0);
    }

    public Vector3 Gravity
    {
        get => _solver.Gravity;
        set => _solver.Gravity = value;
    }

    /// <summary>Seconds that pass in a step unless it is given its own length.</summary>
    public float StepSeconds { get; set; } = 1f / 30;

    public LayerTable Layers { get; } = new();

    internal BodyStore Bodies { get; }

    internal PairFilter Pairs { get; }

    internal List<CharacterJoint> Joints { get; } = [];

    /// <summary>Seconds. The solver damps motion by the step, so the bodies follow this.</summary>
    internal float SolverStep { get; private set; } = 1f / 60;

    internal World Solver => _solver;

    /// <summary>Moves everything on by <see cref="StepSeconds"/> and then tells the triggers' listeners what happened.</summary>
    public void Step() => Step(StepSeconds);

    /// <summary>The same for any length of time, as in slow motion.</summary>
    public void Step(float seconds)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(seconds);
        var steps = Math.Max(1, (int)MathF.Ceiling(seconds / LongestSolverStep - 0.001f));
        SetSolverStep(seconds / steps);
        Bodies.Rescale();
        Bodies.Refresh();
        foreach (var joint in Joints)
            joint.Connect();
        foreach (var follower in Bodies.Followers)
            follower.BeginStep(seconds);
        for (var i = 0; i < steps; i++)
            _solver.Step(SolverStep, multiThread: false);
        CarryObjects();
        _contacts.Update();
    }

    /// <summary>The nearest collider that a ray meets.</summary>
    /// <param name="mask">The layers that count, see <see cref="Objects.Layers.Mask"/>.</param>
    /// <param name="triggers">Triggers count as well.</param>
    public RayHit? Cast(Vector3 origin, Vector3 direction, float distance = Farthest, int mask = Objects.Layers.All, bool triggers = false)
    {
        Prepare(mask, triggers);
        direction = Vector3.Normalize(direction);
        return _solver.DynamicTree.RayCast(
            origin, direction, distance, _counts, null, out var hit, out var normal, out var way)
            ? new RayHit(Bodies.Find(hit!)!, origin + direction * way, normal, way)
            : null;
    }

    /// <summary>All colliders that a ray meets, the nearest first; each once, where it enters.</summary>
    public List<RayHit> CastAll(Vector3 origin, Vector3 direction, float distance = Farthest, int mask = Objects.Layers.All, bool triggers = false)
    {
        Prepare(mask, triggers);
        direction = Vector3.Normalize(direction);
        var nearest = new Dictionary<Collider, RayHit>();
        _solver.DynamicTree.RayCast(origin, direction, distance, _counts, Collect, out _, out _, out _);
        return [.. nearest.Values.OrderBy(static hit => hit.Distance).ThenBy(static hit => hit.Collider.Number)];

        // Turning each hit down makes the search go on behind it.
        bool Collect(DynamicTree.RayCastResult result)
        {
            var collider = Bodies.Find(result.Entity!)!;
            if (!nearest.TryGetValue(collider, out var known) || result.Lambda < known.Distance)
                nearest[collider] = new RayHit(collider, origin + direction * result.Lambda, result.Normal, result.Lambda);
            return false;
        }
    }

    private void SetSolverStep(float seconds)
    {
        if (seconds == SolverStep)
            return;
        foreach (var follower in Bodies.Followers)
        {
            var (linear, angular) = follower.Solver.Damping;
            follower.Solver.Damping = (Math.Min(linear * seconds / SolverStep, 1), Math.Min(angular * seconds / SolverStep, 1));
        }
        SolverStep = seconds;
    }

    private void Prepare(int mask, bool triggers)
    {
        Bodies.Refresh();
        (_mask, _triggersCount) = (mask, triggers);
    }

    private bool Counts(IDynamicTreeProxy proxy) =>
        Bodies.Find(proxy) is { } collider && (_mask & (1 << collider.Owner.Layer)) != 0 && (_triggersCount || !collider.IsTrigger);

    private void CarryObjects()
    {
        foreach (var follower in Bodies.Followers)
        {
            if (follower.IsDynamic && follower.Solver.IsActive)
                follower.Carry();
        }
        foreach (var follower in Bodies.Followers)
        {
            if (follower.IsDynamic)
                follower.Settle();
        }
    }
}
