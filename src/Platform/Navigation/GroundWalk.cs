using System.Numerics;
using Murvel.Shared.Extensions;

namespace Murvel.Platform.Navigation;

/// <summary>Straight walks over the ground.</summary>
internal static class GroundWalk
{
    /// <summary>Follows the cells between two points; gives where it is stopped, or null when the way is free.</summary>
    /// <param name="end">The target, on the ground, when the way is free.</param>
    public static NavMeshHit? Cast(NavMeshGrid grid, Vector3 from, Vector3 to, int areas, out Vector3 end)
    {
        var (start, goal) = (new Vector2(from.X, from.Z), new Vector2(to.X, to.Z));
        var way = goal - start;
        end = to;
        var (x, z) = (grid.CellOf(start.X, grid.Origin.X), grid.CellOf(start.Y, grid.Origin.Y));
        var floor = grid.Find(x, z, from.Y, grid.Settings.AgentHeight, onPath: true);
        var length = way.Length();
        if (!floor.Exists)
            return new NavMeshHit(from, Vector3.Zero, 0);
        var size = grid.Settings.CellSize;
        var (lastX, lastZ) = (grid.CellOf(goal.X, grid.Origin.X), grid.CellOf(goal.Y, grid.Origin.Y));
        var (stepX, stepZ) = (Math.Sign(way.X), Math.Sign(way.Y));
        var inCell = (start - grid.CornerOf(x, z)) / size;
        // Parts of the way until the next cell along each axis, and from one cell to the next.
        var (everyX, everyZ) = (Every(way.X), Every(way.Y));
        var nextX = stepX == 0 ? float.MaxValue : everyX * (stepX > 0 ? 1 - inCell.X : inCell.X);
        var nextZ = stepZ == 0 ? float.MaxValue : everyZ * (stepZ > 0 ? 1 - inCell.Y : inCell.Y);
        while (x != lastX || z != lastZ)
        {
            var alongX = nextX < nextZ;
            var share = Math.Min(nextX, nextZ);
            if (share > 1)
                break;
            if (alongX)
                (x, nextX) = (x + stepX, nextX + everyX);
            else
                (z, nextZ) = (z + stepZ, nextZ + everyZ);
            var next = grid.Find(x, z, floor.Height, grid.Settings.StepHeight, onPath: true);
            if (!next.Exists || (areas & (1 << next.Region!.Area)) == 0)
                return Stop(grid, start + way * share, length * share, floor.Height, alongX ? new Vector2(-stepX, 0) : new Vector2(0, -stepZ));
            floor = next;
        }
        end.Y = grid.Probe(goal, floor.Height).Height;
        return null;

        float Every(float along) => along == 0 ? float.MaxValue : size / MathF.Abs(along);
    }

    /// <summary>Where <see cref="Move"/> would first touch a wall, or null when the way is free.</summary>
    public static NavMeshHit? Feel(NavMeshGrid grid, Vector3 from, Vector3 to)
    {
        var start = new Vector2(from.X, from.Z);
        var way = new Vector2(to.X, to.Z) - start;
        var length = way.Length();
        var here = grid.Probe(start, from.Y);
        var closest = Math.Min(grid.Settings.ClosestToWall, here.Room) - 1e-3f;
        var steps = (int)MathF.Ceiling(length / (grid.Settings.CellSize * 0.5f));
        for (var i = 1; i <= steps; i++)
        {
            var there = grid.Probe(start + way * i / steps, here.Height);
            if (there.Room >= closest)
            {
                here = there;
                continue;
            }
            var share = (i - 1 + (here.Room - closest - 1e-3f) / (here.Room - there.Room)) / steps;
            share = Math.Max(share, 0);
            var point = start + way * share;
            var normal = Vector2.Normalize(there.Away.LengthSquared() > 1e-8f ? there.Away : -way);
            return new NavMeshHit(new Vector3(point.X, here.Height, point.Y), new Vector3(normal.X, 0, normal.Y), length * share);
        }
        return null;
    }

    /// <inheritdoc cref="NavigationWorld.FollowGround"/>
    public static void FollowGround(NavMeshGrid grid, IReadOnlyList<Vector3> way, float reach, List<Vector3> result)
    {
        // Metres. Counted from the goal, so that the points stay where they are while somebody walks.
        const float Step = 0.75f;
        var length = 0f;
        for (var i = 1; i < way.Count; i++)
            length += Vector3.Distance(way[i - 1], way[i]);
        var nearest = Math.Max(length - reach, Step);

        // From the walker, who surely stands on the ground: from a goal far off it would be lost on the way.
        var end = length;
        result.Add(way[^1]);
        for (var i = way.Count - 1; i >= 1; i--)
        {
            var leg = Vector3.Distance(way[i - 1], way[i]);
            var start = end - leg;
            for (var at = Step * MathF.Floor(end / Step); at > start && at >= nearest; at -= Step)
            {
                // Two points on one another would make a line there as wide as it likes.
                if (at < length - Step && at > start + Step / 3 && at < end - Step / 3)
                    result.Add(Follow(grid, result[^1], Vector3.Lerp(way[i - 1], way[i], (at - start) / leg)));
            }

            end = start;
            result.Add(way[i - 1]);
        }

        result.Reverse();
    }

    /// <summary>Puts a point on the ground, which is followed from another one there: over a hill a straight line would lose it.</summary>
    private static Vector3 Follow(NavMeshGrid grid, Vector3 from, Vector3 point)
    {
        var steps = (int)(Vector3.Distance(from, point) / grid.Settings.CellSize / 2) + 1;
        var height = from.Y;
        for (var i = 1; i <= steps; i++)
        {
            // Where there is no floor, as in a narrow gate, the straight line goes on.
            var here = Vector3.Lerp(from, point, (float)i / steps);
            var ground = grid.Probe(here.xz(), height);
            height = ground.Room > -1 ? ground.Height : here.Y;
        }

        return point with { Y = height };
    }

    /// <summary>Moves as far as the ground allows and slides along walls.</summary>
    public static Vector3 Move(NavMeshGrid grid, Vector3 from, Vector3 offset)
    {
        var left = new Vector2(offset.X, offset.Z);
        // Short steps, so that no wall is jumped over.
        var steps = Math.Clamp((int)MathF.Ceiling(left.Length() / (grid.Settings.CellSize * 0.5f)), 1, 400);
        left /= steps;
        for (var i = 0; i < steps; i++)
        {
            var next = Step(grid, from, left);
            if (next == from)
                break;
            from = next;
        }
        return from;
    }

    private static Vector3 Step(NavMeshGrid grid, Vector3 from, Vector2 way)
    {
        var closest = grid.Settings.ClosestToWall;
        var start = new Vector2(from.X, from.Z);
        var here = grid.Probe(start, from.Y);
        // Somebody who got too near to a wall may leave, but not get nearer.
        closest = Math.Min(closest, here.Room);
        var target = start + way;
        for (var tries = 0; tries < 4; tries++)
        {
            var there = grid.Probe(target, from.Y);
            if (there.Room >= closest - 1e-4f)
                return new Vector3(target.X, there.Height, target.Y);
            var away = there.Away.LengthSquared() > 1e-8f ? Vector2.Normalize(there.Away) : Vector2.Normalize(-way);
            target += away * (closest - there.Room + 1e-3f);
        }
        return from;
    }

    private static NavMeshHit Stop(NavMeshGrid grid, Vector2 point, float distance, float height, Vector2 face)
    {
        var ground = grid.Probe(point, height);
        // Walls of cells have steps where the real wall runs at an angle; the room around is smoother.
        var normal = Vector2.Dot(ground.Away, face) > 0 ? Vector2.Normalize(ground.Away) : face;
        return new NavMeshHit(new Vector3(point.X, ground.Height, point.Y), new Vector3(normal.X, 0, normal.Y), distance);
    }
}
