using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Owns the room at the edges of the screen. What has its place there is an <see cref="EdgeTaker"/>; what moves about asks here, and
/// keeps clear of it.
/// </summary>
public sealed class ScreenEdges
{
    /// <summary>What has come clear of one thing may lie under the next.</summary>
    private const int MostSteps = 3;

    /// <summary>Pixels between something and what comes out from under it: key caps stand at the edges of buttons.</summary>
    private const float Margin = 10;

    private readonly List<EdgeTaker> _takers = [];

    /// <summary>Nothing has its place in the area, in screen pixels.</summary>
    /// <param name="withReserved">Also nothing that has nothing to show at the moment.</param>
    public bool IsFree(Area area, bool withReserved = true)
    {
        foreach (var taker in _takers)
        {
            if ((withReserved ? taker.Kept : taker.Covered) is { } taken && !taken.Clip(area).IsEmpty)
                return false;
        }

        return true;
    }

    /// <summary>The share of a way across the screen that can be gone before something is there, 1 for all of it.</summary>
    /// <param name="margin">Pixels to keep from it.</param>
    public float GetFreeShare(Vector2 from, Vector2 way, float margin)
    {
        var share = 1f;
        foreach (var taker in _takers)
        {
            if (taker.Covered is { } taken)
                share = Math.Min(share, ShareUntil(taken.Grow(margin), from, way));
        }

        return share;
    }

    /// <summary>The shortest way, in pixels, that brings an area onto the screen and out from under what has its place there.</summary>
    public Vector2 GetWayClear(Area area, Vector2 screen)
    {
        var start = area.Min;
        area = area with { Min = Vector2.Clamp(area.Min, Vector2.Zero, Vector2.Max(screen - area.Size, Vector2.Zero)) };
        for (var round = 0; round < MostSteps; round++)
        {
            var isClear = true;
            foreach (var taker in _takers)
            {
                if (taker.Covered?.Grow(Margin) is not { } taken || taken.Clip(area).IsEmpty)
                    continue;
                isClear = false;
                area = area with { Min = area.Min + GetWayOut(area, taken, screen, way: area.Min - start) };
            }

            if (isClear)
                break;
        }

        return area.Min - start;
    }

    internal void Add(EdgeTaker taker) => _takers.Add(taker);

    internal void Remove(EdgeTaker taker) => _takers.Remove(taker);

    /// <summary>The shortest way to one side of what is taken that neither leaves the screen nor leads back the way that it has come.</summary>
    private static Vector2 GetWayOut(Area area, Area taken, Vector2 screen, Vector2 way)
    {
        var (best, shortest) = (Vector2.Zero, float.PositiveInfinity);
        Try(new Vector2(taken.Min.X - area.Max.X, 0));
        Try(new Vector2(taken.Max.X - area.Min.X, 0));
        Try(new Vector2(0, taken.Min.Y - area.Max.Y));
        Try(new Vector2(0, taken.Max.Y - area.Min.Y));
        return best;

        void Try(Vector2 step)
        {
            var (min, max) = (area.Min + step, area.Max + step);
            if (step.Length() < shortest && Vector2.Dot(step, way) >= 0 && min.X >= 0 && min.Y >= 0 && max.X <= screen.X && max.Y <= screen.Y)
                (best, shortest) = (step, step.Length());
        }
    }

    /// <summary>Where the way enters the area; 1 if it doesn't, or begins in it.</summary>
    private static float ShareUntil(Area area, Vector2 from, Vector2 way)
    {
        var (enter, leave) = (float.NegativeInfinity, float.PositiveInfinity);
        for (var axis = 0; axis < 2; axis++)
        {
            if (way[axis] == 0)
            {
                if (from[axis] < area.Min[axis] || from[axis] > area.Max[axis])
                    return 1;
                continue;
            }

            var (one, other) = ((area.Min[axis] - from[axis]) / way[axis], (area.Max[axis] - from[axis]) / way[axis]);
            enter = Math.Max(enter, Math.Min(one, other));
            leave = Math.Min(leave, Math.Max(one, other));
        }

        return enter is > 0 and < 1 && enter < leave ? enter : 1;
    }
}
