using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Story;

/// <summary>A line on the ground along the way from the player to a goal.</summary>
public sealed class TutorialCompasController : ControllerBase
{
    private const int MaxPoints = 100;

    /// <summary>Square metres that both ends together may move before the way is looked for again.</summary>
    private const float RecalculationThreshold = 0.2f;

    /// <summary>Square metres; corners this near the goal are left out.</summary>
    private const float ClampDistance = 0.25f;

    /// <summary>Metres of the line that can be on the screen.</summary>
    private const float Sight = 40;

    /// <summary>From the goal to the player, along the ground.</summary>
    private readonly List<Vector3> _way = new(MaxPoints);

    [Authored] private LineRenderer _line;

    /// <summary>What is seen of it on both sides of the line.</summary>
    [Authored] private LineRenderer _edge;

    /// <summary>Metres above the ground.</summary>
    [Authored] private float _yOffset = 0.2f;

    private PathfindingManager? _pathfinding;
    private Transform? _source;
    private Transform? _destination;
    private Vector3 _destinationPosition;
    private (Vector3 From, Vector3 To) _computedFor;

    /// <summary>The corners of the way, from the goal to the player; none while it is hidden.</summary>
    public IReadOnlyList<Vector3> Way => _way;

    public bool IsShown => _line.Enabled && _way.Count > 1;

    private Vector3 Goal => _destination.Alive() ? _destination.Position : _destinationPosition;

    public void Init(PathfindingManager pathfinding) => _pathfinding = pathfinding;

    public void SetSrc(Transform? source) => _source = source;

    public void SetDst(Transform? destination) => (_destination, _destinationPosition) = (destination, Vector3.Zero);

    /// <summary>Zero is none.</summary>
    public void SetDst(Vector3 position) => (_destination, _destinationPosition) = (null, position);

    public void Dispose()
    {
        (_pathfinding, _source) = (null, null);
        SetDst(Vector3.Zero);
    }

    protected override void OnLateUpdate()
    {
        _line.Enabled = _edge.Enabled = _pathfinding is not null && _source.Alive() && (_destination.Alive() || _destinationPosition != Vector3.Zero);
        if (!_line.Enabled)
        {
            _way.Clear();
            return;
        }

        var (from, to, points) = (_source!.Position, Goal, _line.Points);
        var moved = Vector3.DistanceSquared(from, _computedFor.From) + Vector3.DistanceSquared(to, _computedFor.To);
        if (_way.Count == 0 || moved > RecalculationThreshold)
            FindWay(_pathfinding!, from, to);
        (points[0], points[^1]) = (Lift(to with { Y = _way[0].Y }), Lift(from));
        _edge.Points.Clear();
        _edge.Points.AddRange(points);
    }

    private Vector3 Lift(Vector3 point) => point + new Vector3(0, _yOffset, 0);

    private void FindWay(PathfindingManager pathfinding, Vector3 from, Vector3 to)
    {
        _computedFor = (from, to);
        // What is measured from above is still led to along the ground.
        to = pathfinding.SnapOnNavMesh(to, onlyY: true);
        var corners = pathfinding.CalculatePathNoAllocExpensive(from, pathfinding.PointOnNavMesh(from, to));
        var count = Math.Min(corners.Count, MaxPoints - 1);
        while (count > 1 && Vector3.DistanceSquared(corners[count - 1], to) < ClampDistance)
            count--;

        _way.Clear();
        _way.Add(to);
        for (var i = count - 1; i >= 1; i--)
            _way.Add(corners[i]);
        _way.Add(from);

        var points = _line.Points;
        pathfinding.FollowGround(_way, Sight, points);
        for (var i = 0; i < points.Count; i++)
            points[i] = Lift(points[i]);
    }
}
