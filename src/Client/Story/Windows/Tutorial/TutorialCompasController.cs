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

    [Authored] private LineRenderer _line;

    /// <summary>Metres above the ground.</summary>
    [Authored] private float _yOffset = 0.2f;

    private PathfindingManager? _pathfinding;
    private Transform? _source;
    private Transform? _destination;
    private Vector3 _destinationPosition;
    private (Vector3 From, Vector3 To) _computedFor;

    /// <summary>From the goal to the player; none while it is hidden.</summary>
    public IReadOnlyList<Vector3> Points => _line.Points;

    public void Init(PathfindingManager pathfindingManager) => _pathfinding = pathfindingManager;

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
        var points = _line.Points;
        if (_pathfinding is null || !_source.Alive() || (!_destination.Alive() && _destinationPosition == Vector3.Zero))
        {
            points.Clear();
            _line.Enabled = false;
            return;
        }

        var (from, to) = (_source.Position, _destination.Alive() ? _destination.Position : _destinationPosition);
        var moved = Vector3.DistanceSquared(from, _computedFor.From) + Vector3.DistanceSquared(to, _computedFor.To);
        if (points.Count == 0 || moved > RecalculationThreshold)
            FindWay(_pathfinding, from, to);
        (points[0], points[^1]) = (Lift(to), Lift(from));
        _line.Enabled = true;
    }

    private Vector3 Lift(Vector3 point) => point + new Vector3(0, _yOffset, 0);

    private void FindWay(PathfindingManager pathfinding, Vector3 from, Vector3 to)
    {
        _computedFor = (from, to);
        var corners = pathfinding.CalculatePathNoAllocExpensive(from, pathfinding.PointOnNavMesh(from, to));
        var count = Math.Min(corners.Count, MaxPoints - 1);
        while (count > 1 && Vector3.DistanceSquared(corners[count - 1], to) < ClampDistance)
            count--;

        _line.Points.Clear();
        _line.Points.Add(to);
        for (var i = count - 1; i >= 1; i--)
            _line.Points.Add(Lift(corners[i]));
        _line.Points.Add(from);
    }
}
