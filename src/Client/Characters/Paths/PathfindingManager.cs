using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Platform.Navigation;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>
/// Answers questions about the walkable ground of the current location. Without an answer each gives a sensible fallback.
/// </summary>
public sealed partial class PathfindingManager(NavigationWorld ground)
{
    // Metres.
    private const float Anywhere = 100;
    private const float BlindStep = 5;
    private const int Probes = 5;

    private readonly NavMeshPath _path = new();

    public Passabilities Passabilities { get; } = new();

    /// <summary>Gives the end of the way towards a point; true only if the way leads all the way there.</summary>
    public bool TryGetPointOnNavMesh(Vector3 from, Vector3 point, out Vector3 result)
    {
        result = point;
        if (ground.Nearest(point, Anywhere) is not { } target || ground.FindPath(from, target, _path) == NavMeshPathStatus.Invalid)
            return false;
        result = _path.Corners[^1];
        return _path.Status == NavMeshPathStatus.Complete;
    }

    public Vector3 PointOnNavMesh(Vector3 from, Vector3 point)
    {
        TryGetPointOnNavMesh(from, point, out var result);
        return result;
    }

    /// <summary>The corners of the way, good until the next question; none without a way.</summary>
    public IReadOnlyList<Vector3> CalculatePathNoAllocExpensive(Vector3 sourcePosition, Vector3 targetPosition)
    {
        ground.FindPath(sourcePosition, targetPosition, _path);
        return _path.Corners;
    }

    /// <summary>Whether there is ground near a point that can be reached from the source.</summary>
    public bool CorrectCandidatePosition(
        Vector3 source, Vector3 candidate, float maxSamplePointDistance, out Vector3 accessibleWayPoint, int navMeshAreas =
            NavMeshAreas.All)
    {
        accessibleWayPoint = Vector3.Zero;
        if (ground.Nearest(candidate, maxSamplePointDistance, navMeshAreas) is not { } point
            || ground.FindPath(source, point, _path, navMeshAreas) != NavMeshPathStatus.Complete)
            return false;
        accessibleWayPoint = point;
        return true;
    }

    /// <summary>Metres to walk to the ground near a point; null if one can't get there.</summary>
    public float? MeasureWay(Vector3 source, Vector3 candidate, float maxSamplePointDistance) =>
        CorrectCandidatePosition(source, candidate, maxSamplePointDistance, out _) ? _path.Length : null;

    /// <inheritdoc cref="NavigationWorld.FollowGround"/>
    public void FollowGround(IReadOnlyList<Vector3> way, float reach, List<Vector3> result) => ground.FollowGround(way, reach, result);

    public Vector3 GetAccessiblePointOnNavMesh(Vector3 source, Vector3 target)
    {
        var areas = Passabilities.AllyAreaMask;
        return ground.FindPath(source, ground.Nearest(target, Anywhere, areas) ?? target, _path, areas) == NavMeshPathStatus.Invalid
            ? source + CharacterMath.NormalizeOrZero(target - source) * BlindStep
            : _path.Corners[^1];
    }

    public Vector3 SnapOnNavMesh(Vector3 initPos, bool onlyY = false)
    {
        var snapped = ground.Nearest(initPos, Anywhere) ?? initPos;
        return onlyY ? initPos with { Y = snapped.Y } : snapped;
    }

    public Vector3 FindNearestPointOnNavmesh(Vector3 initPos, float maxDistance)
    {
        if (ground.Nearest(initPos, maxDistance) is { } nearest)
            return nearest;
        GameLog.Warning("FindNearestPointOnNavmesh: Could not find nearest point on NavMesh");
        return initPos;
    }

    /// <summary>Where something lands that falls straight down from above a point.</summary>
    public Vector3 VerticalFallPointOnNavmesh(Vector3 initPos, float maxDistance, float startOffsetY, bool fallbackSearchAny)
    {
        var probe = initPos + Vector3.UnitY * startOffsetY;
        var radius = maxDistance / Probes;
        for (var i = 0; i < Probes; i++, probe.Y -= 0.9f * radius)
        {
            if (ground.Nearest(probe, radius) is { } point && point.Y < probe.Y)
                return point;
        }
        if (fallbackSearchAny)
            return SnapOnNavMesh(initPos);
        DevelopmentBuild.Warning("VerticalFallPointOnNavmesh: no point on NavMesh to fall down");
        return initPos;
    }

    /// <summary>Whether the next metre ahead is free.</summary>
    public bool CanDropDragbox(Quaternion orientation, Vector3 pos) =>
        ground.Cast(pos, pos + Vector3.Transform(Vector3.UnitZ, orientation), Passabilities.AllyAreaMask) is null;

    /// <summary>Where a straight walk towards the target ends.</summary>
    public Vector3 Raycast(Vector3 from, Vector3 target) => ground.Cast(from, target, Passabilities.AllyAreaMask)?.Position ?? target;
}
