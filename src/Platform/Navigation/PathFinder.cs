using System.Numerics;

namespace Murvel.Platform.Navigation;

/// <summary>Searches the regions for the shortest way and pulls it tight around the corners.</summary>
internal sealed class PathFinder(NavMeshGrid grid)
{
    private readonly PriorityQueue<NavMeshRegion, float> _open = new();
    private readonly List<NavMeshPortal> _portals = [];
    private readonly List<(Vector2 Point, NavMeshRegion Region)> _corners = [];
    private int _search;

    public void Find(NavMeshRegion from, Vector3 start, NavMeshRegion to, Vector3 goal, int areas, NavMeshPath path)
    {
        var (startPoint, goalPoint) = (new Vector2(start.X, start.Z), new Vector2(goal.X, goal.Z));
        // A search for what can't be reached would go through all that can.
        var island = grid.IslandOf(from);
        var aim = grid.IslandOf(to) == island ? null : grid.Nearest(goal, float.MaxValue, areas, island);
        var end = Search(from, startPoint, aim?.Region ?? to, aim is { Point: var near } ? new Vector2(near.X, near.Z) : goalPoint, areas);
        path.Status = end == to ? NavMeshPathStatus.Complete : NavMeshPathStatus.Partial;
        if (end != to)
            goalPoint = Inside(end, goalPoint);

        _portals.Clear();
        for (var at = end; at != from; at = at.CameFrom!)
            _portals.Add(at.CameThrough);
        _portals.Reverse();
        Pull(startPoint, goalPoint, end);

        path.Points.Clear();
        path.Points.Add(start);
        foreach (var (point, region) in _corners)
            path.Points.Add(OnGround(region, point));
        path.Points.Add(end == to ? goal : OnGround(end, goalPoint));
        Tighten(path.Points, areas);
    }

    /// <summary>
    /// The search may have gone around a region that the shortest way crosses. Such a corner has free ground on its inner side:
    /// it moves on towards the next one as far as the one before can see.
    /// </summary>
    private void Tighten(List<Vector3> points, int areas)
    {
        for (var i = 1; i < points.Count - 1; i++)
        {
            if (!IsLoose(points[i - 1], points[i], points[i + 1]))
                continue;
            var (from, corner, next) = (points[i - 1], points[i], points[i + 1]);
            if (GroundWalk.Cast(grid, from, next, areas, out _) is null)
            {
                points.RemoveAt(i--);
                continue;
            }
            var (seen, hidden) = (0f, 1f);
            for (var step = 0; step < 6; step++)
            {
                var middle = (seen + hidden) / 2;
                if (GroundWalk.Cast(grid, from, Vector3.Lerp(corner, next, middle), areas, out var end) is null)
                    (seen, points[i]) = (middle, end);
                else
                    hidden = middle;
            }
        }
    }

    private bool IsLoose(Vector3 before, Vector3 corner, Vector3 after)
    {
        var inwards = Vector3.Normalize(before - corner) + Vector3.Normalize(after - corner);
        inwards.Y = 0;
        if (inwards.LengthSquared() < 1e-6f)
            return false;
        var inside = corner + Vector3.Normalize(inwards) * grid.Settings.CellSize;
        var (x, z) = (grid.CellOf(inside.X, grid.Origin.X), grid.CellOf(inside.Z, grid.Origin.Y));
        return grid.Find(x, z, corner.Y, grid.Settings.StepHeight, onPath: true).Exists;
    }

    private Vector3 OnGround(NavMeshRegion region, Vector2 point)
    {
        var floor = grid.FloorOf(region, grid.CellOf(point.X, grid.Origin.X), grid.CellOf(point.Y, grid.Origin.Y));
        return new Vector3(point.X, grid.Probe(point, floor.Height).Height, point.Y);
    }

    /// <summary>The region of the goal, or else the one that comes nearest to it.</summary>
    private NavMeshRegion Search(NavMeshRegion from, Vector2 start, NavMeshRegion to, Vector2 goal, int areas)
    {
        _search++;
        _open.Clear();
        Visit(from, null, default, start, 0);
        var nearest = from;
        var nearestWay = Vector2.Distance(Inside(from, goal), goal);
        while (_open.TryDequeue(out var region, out _))
        {
            if (region.IsClosed)
                continue;
            region.IsClosed = true;
            if (region == to)
                return to;
            var left = Vector2.Distance(Inside(region, goal), goal);
            if (left < nearestWay)
                (nearest, nearestWay) = (region, left);
            foreach (var portal in grid.PortalsOf(region))
            {
                if ((areas & (1 << portal.To.Area)) == 0)
                    continue;
                var entry = Cross(region.Entry, goal, portal);
                var cost = region.Cost + Vector2.Distance(region.Entry, entry);
                // Its edges lie apart: the one that is reached first may leave the longer way to the goal.
                if (portal.To.Search != _search
                    || cost + Vector2.Distance(entry, goal) < portal.To.Cost + Vector2.Distance(portal.To.Entry, goal) - 0.001f)
                    Visit(portal.To, region, portal, entry, cost);
            }
        }
        return nearest;

        void Visit(NavMeshRegion region, NavMeshRegion? before, NavMeshPortal through, Vector2 entry, float cost)
        {
            region.Search = _search;
            region.IsClosed = false;
            region.Cost = cost;
            region.Entry = entry;
            region.CameFrom = before;
            region.CameThrough = through;
            _open.Enqueue(region, cost + Vector2.Distance(entry, goal));
        }
    }

    /// <summary>Where the straight way to the goal crosses an edge, or the end of the edge that is nearest to it.</summary>
    private static Vector2 Cross(Vector2 from, Vector2 goal, NavMeshPortal portal)
    {
        var edge = portal.RightEnd - portal.LeftEnd;
        var way = goal - from;
        var turn = way.X * edge.Y - way.Y * edge.X;
        var toEdge = portal.LeftEnd - from;
        var share = MathF.Abs(turn) < 1e-6f
            ? Vector2.Dot(from - portal.LeftEnd, edge) / edge.LengthSquared()
            : (toEdge.X * way.Y - toEdge.Y * way.X) / turn;
        return portal.LeftEnd + edge * Math.Clamp(share, 0, 1);
    }

    private Vector2 Inside(NavMeshRegion region, Vector2 point) =>
        Vector2.Clamp(point, grid.CornerOf(region.Left, region.Low), grid.CornerOf(region.Right + 1, region.High + 1));

    /// <summary>Narrows the view from the last corner edge by edge; where it closes there is the next corner.</summary>
    private void Pull(Vector2 start, Vector2 goal, NavMeshRegion end)
    {
        _corners.Clear();
        var (apex, left, right) = (start, start, start);
        var (leftAt, rightAt) = (-1, -1);
        for (var i = 0; i <= _portals.Count; i++)
        {
            var (nextLeft, nextRight) = i < _portals.Count ? (_portals[i].LeftEnd, _portals[i].RightEnd) : (goal, goal);
            if (Side(apex, right, nextRight) >= 0)
            {
                if (apex == right || Side(apex, left, nextRight) < 0)
                    (right, rightAt) = (nextRight, i);
                else
                {
                    (apex, i) = Turn(left, leftAt);
                    (left, right, leftAt, rightAt) = (apex, apex, i, i);
                    continue;
                }
            }
            if (Side(apex, left, nextLeft) <= 0)
            {
                if (apex == left || Side(apex, right, nextLeft) > 0)
                    (left, leftAt) = (nextLeft, i);
                else
                {
                    (apex, i) = Turn(right, rightAt);
                    (left, right, leftAt, rightAt) = (apex, apex, i, i);
                }
            }
        }

        (Vector2, int) Turn(Vector2 corner, int at)
        {
            if (corner != goal && (_corners.Count == 0 ? corner != start : corner != _corners[^1].Point))
                _corners.Add((corner, at < _portals.Count ? _portals[at].To : end));
            return (corner, at);
        }
    }

    /// <summary>Above zero when c is to the left of the way from a to b.</summary>
    private static float Side(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
}
