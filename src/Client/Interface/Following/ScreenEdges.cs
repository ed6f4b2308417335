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

    /// <summary>By how many pixels the area must go down so that nothing in the upper half of the screen covers it.</summary>
    public float GetDepthBelowTop(Area area)
    {
        var depth = 0f;
        foreach (var taker in _takers)
        {
            if (taker.Covered is { } taken && taken.Min.Y > taker.Stage.Screen.Size.Y / 2 && !taken.Clip(area).IsEmpty)
                depth = Math.Max(depth, area.Max.Y - taken.Min.Y);
        }

        return depth;
    }

    internal void Add(EdgeTaker taker) => _takers.Add(taker);

    internal void Remove(EdgeTaker taker) => _takers.Remove(taker);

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
