using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Story;

/// <summary>A line on the ground along the way from the player to a goal, while the player fights nobody.</summary>
public sealed class TutorialCompasController : ControllerBase
{
    private const int MaxPoints = 100;

    /// <summary>Square metres that both ends together may move before the way is looked for again.</summary>
    private const float RecalculationThreshold = 0.2f;

    /// <summary>Square metres; corners this near the goal are left out.</summary>
    private const float ClampDistance = 0.25f;

    /// <summary>Seconds after which it is looked for again anyway: gates open and shut.</summary>
    private const double RecalculationPeriod = 1;

    /// <summary>A new way has to be so much shorter than the one that is shown, or the line would jump to and fro between two that are alike.</summary>
    private const float Loyalty = 0.85f;

    /// <summary>Metres. On a long way, nobody is led so much further around something that has come between.</summary>
    private const float LongestDetour = 3;

    /// <summary>Square metres that a goal may wander meanwhile.</summary>
    private const float SameGoal = 9;

    /// <summary>Metres to trees, stones and walls: an arm's length, for whoever steers with four keys.</summary>
    private const float Berth = 1.3f;

    /// <summary>Metres of the line that can be on the screen.</summary>
    private const float Sight = 40;

    /// <summary>Both go from the goal to the player, along the ground.</summary>
    private readonly List<Vector3> _way = [], _former = [];

    [Authored] private LineRenderer _line;

    /// <summary>What is seen of it on both sides of the line.</summary>
    [Authored] private LineRenderer _edge;

    /// <summary>Metres above the ground.</summary>
    [Authored] private float _yOffset = 0.2f;

    private BattleController? _battle;
    private PathfindingManager? _pathfinding;
    private PassageFinder? _passages;
    private Transform? _source;
    private Transform? _destination;
    private Vector3 _destinationPosition;
    private (Vector3 From, Vector3 To) _computedFor;
    private double _computedAt;

    private EntryPointContainer? _entry;

    /// <summary>Where one stands to use the goal: its middle may be nearer to the ground behind it.</summary>
    private Vector3? _doorstep;

    /// <summary>The line ends at something that opens the way.</summary>
    private bool _endsEarlier;

    /// <summary>From the goal to the player; none while it is hidden.</summary>
    public IReadOnlyList<Vector3> Points => _line.Points;

    public bool IsShown => _line.Enabled && _line.Points.Count > 1;

    /// <summary>Zero is none.</summary>
    public Vector3 Goal => _destination.Alive() ? _destination.Position : _destinationPosition;

    public void Init(BattleController battle) =>
        (_battle, _pathfinding, _passages) = (battle, battle.Manager.PathfindingManager, new PassageFinder(battle));

    public void SetSrc(Transform? source) => _source = source;

    public void SetDst(Transform? destination) =>
        (_destination, _destinationPosition, _entry) = (destination, Vector3.Zero, destination?.Owner.Up<EntryPointContainer>());

    /// <summary>Zero is none.</summary>
    public void SetDst(Vector3 position) => (_destination, _destinationPosition, _entry) = (null, position, null);

    public void Dispose()
    {
        (_battle, _pathfinding, _passages, _source) = (null, null, null, null);
        SetDst(Vector3.Zero);
    }

    protected override void OnLateUpdate()
    {
        var points = _line.Points;
        if (_pathfinding is null || _passages is null || !_source.Alive() || (!_destination.Alive() && _destinationPosition == Vector3.Zero))
        {
            points.Clear();
            _way.Clear();
            _line.Enabled = _edge.Enabled = false;
            return;
        }

        var (from, to) = (_source.Position, Goal);
        var moved = Vector3.DistanceSquared(from, _computedFor.From) + Vector3.DistanceSquared(to, _computedFor.To);
        if (points.Count == 0 || moved > RecalculationThreshold || Stage.Time.Now > _computedAt + RecalculationPeriod)
            FindWay(_pathfinding, _passages, from, to);
        if (!_endsEarlier)
            points[0] = Lift(_doorstep ?? to);
        points[^1] = Lift(from);
        // It would lie across the fight. Whoever walks on while their murvel fights behind them still needs it.
        _line.Enabled = _edge.Enabled = _battle?.Player.IsCombatState() != true || _battle.PlayerController.TargetDetection.EnemyTarget is not { Model.States.Agro.Activated: true };
        _edge.Points.Clear();
        _edge.Points.AddRange(points);
    }

    private Vector3 Lift(Vector3 point) => point + new Vector3(0, _yOffset, 0);

    private void FindWay(PathfindingManager pathfinding, PassageFinder passages, Vector3 from, Vector3 to)
    {
        _former.Clear();
        if (!_endsEarlier && Vector3.DistanceSquared(_computedFor.To, to) < SameGoal)
            _former.AddRange(_way);
        (_computedFor, _computedAt, _endsEarlier) = ((from, to), Stage.Time.Now, false);
        _way.Clear();
        _doorstep = _entry.Alive() && pathfinding.CorrectCandidatePosition(from, _entry.GetInteractionPoint(from), 1, out var step) ? step : null;
        to = _doorstep ?? to;
        var end = to;
        var (points, isFree) = (_line.Points, true);
        if (_doorstep is null && !pathfinding.TryGetPointOnNavMesh(from, to, out end) && passages.Find(from, to) is var (near, far))
        {
            _endsEarlier = far is null;
            if (far is { } beyond)
                AddWay(pathfinding, beyond, pathfinding.PointOnNavMesh(beyond, to), to);
            AddWay(pathfinding, from, pathfinding.PointOnNavMesh(from, near), near);
            isFree = false; // It leads over a stile, or through a narrow gate.
        }
        else
        {
            AddWay(pathfinding, from, end, to);
            if (IsFormerWayGood(pathfinding, from, to))
            {
                _way.Clear();
                _way.AddRange(_former);
            }
        }

        pathfinding.KeepClear(_way, isFree ? Berth : 0, Sight, points);
        for (var i = 0; i < points.Count; i++)
            points[i] = Lift(points[i]);
    }

    /// <summary>Shortens the former way to what is left of it from here.</summary>
    private bool IsFormerWayGood(PathfindingManager pathfinding, Vector3 from, Vector3 to)
    {
        if (_former.Count < 3)
            return false;

        (_former[0], _former[^1]) = (to, from);
        while (_former.Count > 2 && IsFree(_former[^1], _former[^3]))
            _former.RemoveAt(_former.Count - 2);
        var (former, way) = (Measure(_former), Measure(_way));
        if (former * Loyalty > way || former > way + LongestDetour || LeadsBack())
            return false;

        // The goal itself may stand where nobody walks.
        for (var i = _former.Count - 1; i > 1; i--)
        {
            if (!IsFree(_former[i], _former[i - 1]))
                return false;
        }

        return _former.Count > 2;

        bool LeadsBack() =>
            _former.Count > 2 && Vector3.Dot(Vector3.Normalize(_former[^1] - _former[^2]), Vector3.Normalize(_former[^3] - _former[^2])) > 0.5f;

        bool IsFree(Vector3 one, Vector3 other) => pathfinding.Raycast(one, other) == other;
    }

    private static float Measure(List<Vector3> points)
    {
        var length = 0f;
        for (var i = 1; i < points.Count; i++)
            length += Vector3.Distance(points[i - 1], points[i]);
        return length;
    }

    private void AddWay(PathfindingManager pathfinding, Vector3 from, Vector3 end, Vector3 to)
    {
        var corners = pathfinding.CalculatePathNoAllocExpensive(from, end);
        var count = Math.Min(corners.Count, MaxPoints - 1);
        while (count > 1 && Vector3.DistanceSquared(corners[count - 1], to) < ClampDistance)
            count--;

        _way.Add(to);
        for (var i = count - 1; i >= 1; i--)
            _way.Add(corners[i]);
        _way.Add(from);
    }
}
