using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Navigation;

/// <summary>
/// Keeps an object on the walkable ground and knows its way. It never moves by itself: whoever drives it takes
/// <see cref="SteeringTarget"/> and calls <see cref="Move"/>. It sets the object's position, never its rotation.
/// </summary>
public sealed class NavMeshAgent : Component
{
    // An agent that is switched on finds the ground below or above it within this, in metres.
    private const float LandingReach = 5;

    // What is built over an agent may be wider than that.
    private const float EscapeReach = 15;

    private readonly NavMeshPath _path = new();
    private int _nextCorner;

    /// <summary>Raised when it had to leave a place where the ground was taken away.</summary>
    public event Action? Displaced;

    public float Radius { get; set; } = 0.4f;

    public float Height { get; set; } = 1.8f;

    public int AreaMask { get; set; } = NavMeshAreas.All;

    /// <summary>Goes around the other agents.</summary>
    public bool AvoidsOthers { get; set; }

    /// <summary>Lower numbers matter more: the others make room for them.</summary>
    public int AvoidancePriority { get; set; } = 50;

    /// <summary>It answers, but does not move.</summary>
    [NotAuthored]
    public bool IsStopped { get; set; }

    public bool IsOnNavMesh => IsRunning && Stage.Navigation.Grid?.Probe(Flat(Transform.Position), Transform.Position.Y).Room > 0;

    /// <summary>The point that was asked for, drawn to the ground.</summary>
    public Vector3 Destination { get; private set; }

    /// <summary>It has somewhere to go.</summary>
    public bool HasPath => _nextCorner < _path.Corners.Count;

    public NavMeshPathStatus PathStatus { get; private set; } = NavMeshPathStatus.Invalid;

    public NavMeshPath Path => _path;

    /// <summary>The next corner of the path.</summary>
    public Vector3 SteeringTarget => HasPath ? _path.Corners[_nextCorner] : Transform.Position;

    public Vector3 PathEndPosition => HasPath ? _path.Corners[^1] : Transform.Position;

    public float RemainingDistance
    {
        get
        {
            if (!HasPath)
                return 0;
            var left = Vector3.Distance(Transform.Position, _path.Corners[_nextCorner]);
            for (var i = _nextCorner + 1; i < _path.Corners.Count; i++)
                left += Vector3.Distance(_path.Corners[i - 1], _path.Corners[i]);
            return left;
        }
    }

    /// <summary>Finds the way at once. False when there is none, not even towards it.</summary>
    public bool SetDestination(Vector3 destination)
    {
        var ground = Stage.Navigation;
        Destination = ground.Nearest(destination, LandingReach, AreaMask) ?? destination;
        PathStatus = ground.FindPath(Transform.Position, Destination, _path, AreaMask);
        _nextCorner = Math.Min(1, _path.Corners.Count);
        return PathStatus != NavMeshPathStatus.Invalid;
    }

    public void ResetPath()
    {
        _path.Clear();
        _nextCorner = 0;
    }

    /// <summary>Goes as far as the ground allows, along walls where it has to.</summary>
    public void Move(Vector3 offset)
    {
        if (!IsRunning || IsStopped || Stage.Navigation.Grid is not { } grid)
            return;
        var from = Transform.Position;
        // The ground may have been rebuilt under its feet.
        if (grid.Probe(Flat(from), from.Y).Room < 0 && Stage.Navigation.Nearest(from, LandingReach, AreaMask) is { } ground)
            from = ground;
        if (AvoidsOthers)
            offset = Avoid(from, offset);
        Transform.Position = GroundWalk.Move(grid, from, offset);
        PassCorners(offset.Length());
    }

    /// <summary>Puts it on the ground next to a point and drops the path. False when there is no ground near.</summary>
    public bool Warp(Vector3 position)
    {
        ResetPath();
        var ground = Stage.Navigation.Nearest(position, LandingReach, AreaMask);
        Transform.Position = ground ?? position;
        return ground is not null;
    }

    /// <summary>Where a straight walk to a point would have to stop; null when the way is free.</summary>
    public NavMeshHit? Cast(Vector3 target) => Stage.Navigation.Grid is { } grid
        ? GroundWalk.Feel(grid, Transform.Position, target)
        : new NavMeshHit(Transform.Position, Vector3.Zero, 0);

    /// <summary>After a rebuild: steps out of what was built over it, and finds its way anew.</summary>
    internal void AdaptToGround()
    {
        var (ground, position) = (Stage.Navigation, Transform.Position);
        if (ground.Grid!.Probe(Flat(position), position.Y).Room < ground.Settings.ClosestToWall / 2
            && ground.Nearest(position, EscapeReach, AreaMask) is { } free)
        {
            Transform.Position = free;
            Displaced?.Invoke();
        }
        if (HasPath)
            SetDestination(Destination);
    }

    protected override void OnEnable()
    {
        Stage.Navigation.Agents.Add(this);
        if (Stage.Navigation.Nearest(Transform.Position, LandingReach, AreaMask) is { } ground)
            Transform.Position = ground;
    }

    protected override void OnDisable()
    {
        Stage.Navigation.Agents.Remove(this);
        ResetPath();
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Z);

    private void PassCorners(float step)
    {
        var position = Flat(Transform.Position);
        while (_nextCorner < _path.Corners.Count - 1
            && Vector2.Distance(position, Flat(_path.Corners[_nextCorner])) <= Math.Max(step, 0.05f))
            _nextCorner++;
        if (_nextCorner == _path.Corners.Count - 1 && Vector2.Distance(position, Flat(_path.Corners[^1])) < 0.01f)
            ResetPath();
    }

    /// <summary>Turns a step aside from those whom it would walk into, and out of those it stands in. It gets no longer.</summary>
    private Vector3 Avoid(Vector3 position, Vector3 step)
    {
        var length = step.Length();
        foreach (var other in Stage.Navigation.Agents)
        {
            if (other == this || other.AvoidancePriority > AvoidancePriority)
                continue;
            var between = (position - other.Transform.Position) with { Y = 0 };
            var distance = between.Length();
            var overlap = Radius + other.Radius - distance;
            if (overlap <= 0 || distance < 1e-4f)
                continue;
            var away = between / distance;
            var side = new Vector3(away.Z, 0, -away.X);
            var towards = Math.Max(-Vector3.Dot(step, away), 0);
            step += away * (towards + overlap / 4) + side * (Vector3.Dot(step, side) < 0 ? -towards : towards);
        }
        return step.ClampLength(length);
    }
}
