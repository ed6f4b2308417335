/*
 * Turns a path over the ground into points for drawing. The path's corners are bent aside by Wind,
 * rounded by Smooth and put back on the ground one by one; without a complete path a straight line
 * takes their place. It shares the path object with the manager's other queries, so corners
 * obtained earlier are overwritten.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Navigation;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <content>The winding roads that the world map draws.</content>
public sealed partial class PathfindingManager
{
    // Metres.
    private const float RoadEndReach = 4;
    private const float RoadPointReach = 10;
    private const float RoadHeight = 0.5f;
    private const float ShortestLeg = 0.1f;

    /// <summary>Fills a list with the points of a drawn road: the way over the ground, made to wind and smoothed.</summary>
    /// <param name="sign">1 or -1: to which side it bends first.</param>
    public void BuildGlobalMapRoad(List<Vector3> positions, Vector3 start, Vector3 finish, int sign, RoadShape shape)
    {
        positions.Clear();
        start = ground.Nearest(start, RoadEndReach) ?? start;
        finish = ground.Nearest(finish, RoadEndReach) ?? finish;
        var corners = CalculatePathNoAllocExpensive(start, finish);
        var isWay = corners.Count > 0 && _path.Status == NavMeshPathStatus.Complete;
        if (!isWay)
            GameLog.Info("NavMeshPath Fail");

        foreach (var point in Smooth(isWay ? Wind(corners, sign, shape) : [start, finish], shape.CatmullRomSlices))
        {
            // Points without ground in reach are dropped, so the list can come out shorter or even
            // empty.
            if (ground.Nearest(point, RoadPointReach) is { } near)
                positions.Add(near + Vector3.UnitY * RoadHeight);
        }
    }

    /// <summary>Bends each long leg to its sides in turns.</summary>
    private static List<Vector3> Wind(IReadOnlyList<Vector3> corners, int sign, RoadShape shape)
    {
        var points = new List<Vector3>();
        for (var i = 0; i < corners.Count - 1; i++)
        {
            var (from, to) = (corners[i], corners[i + 1]);
            // A leg of almost no length has no usable direction; the unit vector keeps Normalize
            // from dividing by zero.
            var leg = to - from is var way && way.Length() >= ShortestLeg ? way : Vector3.UnitX;
            if (points.Count == 0 || Vector3.Distance(points[^1], from) > shape.PointMinDist)
                points.Add(from);
            if (leg.Length() < shape.CurvePartsLength)
                continue;

            // Level and square to the leg: for one along +Z, a sign of 1 bends towards +X.
            var aside = Vector3.Cross(Vector3.UnitY, Vector3.Normalize(leg)) * (shape.CurveOffsetCoeff * shape.CurvePartsLength);
            // With parts of 6 m, a 25 m leg gives 4, so bends at 6.25, 12.5 and 18.75 m. Clamp
            // throws if the minimum exceeds the maximum.
            var count = Math.Clamp((int)(leg.Length() / shape.CurvePartsLength), shape.MinCurveParts, shape.MaxCurveParts);
            for (var part = 1; part < count; part++, sign = -sign)
            {
                var point = Vector3.Lerp(from, to, (float)part / count);
                // Happens when the minimum forces short parts: 12 m with parts of 10 m and a
                // minimum of 3 puts the first point 8 m from the end, so the leg stays straight.
                if (Vector3.Distance(point, to) < shape.CurvePartsLength)
                {
                    sign = -sign;
                    break;
                }

                points.Add(point + aside * sign);
            }
        }

        if (points.Count == 0 && corners.Count > 1)
            points.Add(corners[0]);
        points.Add(corners[^1]);
        return points;
    }

    /// <summary>A Catmull-Rom spline through the points.</summary>
    private static IEnumerable<Vector3> Smooth(List<Vector3> points, int slices)
    {
        for (var i = 0; i < points.Count - 1; i++)
        {
            // At either end the outermost point stands in for the missing neighbour.
            var (before, after) = (points[Math.Max(i - 1, 0)], points[Math.Min(i + 2, points.Count - 1)]);
            // Stops short of the segment's end, which the next segment yields as its start: 3
            // points with 4 slices give 2 * 4 + 1 = 9.
            for (var slice = 0; slice < slices; slice++)
                yield return Vectors.CatmullRom(before, points[i], points[i + 1], after, (float)slice / slices);
        }

        yield return points[^1];
    }
}
