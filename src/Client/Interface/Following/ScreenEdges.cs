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
    /// <summary>Pixels to keep from what has its place there: key caps stand at the edges of buttons.</summary>
    internal const float Margin = 10;

    private readonly List<EdgeTaker> _takers = [];
    private readonly List<Area> _taken = [];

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
        _taken.Clear();
        foreach (var taker in _takers)
        {
            if (taker.Covered is { } covered)
                _taken.Add(covered.Grow(Margin));
        }

        // On each axis the nearest free place is where the area wants to be, or right beside something.
        var room = Vector2.Max(screen - area.Size, Vector2.Zero);
        var wanted = Vector2.Clamp(area.Min, Vector2.Zero, room);
        var (best, shortest) = (wanted, float.PositiveInfinity);
        for (var i = -1; i < 2 * _taken.Count; i++)
        {
            for (var j = -1; j < 2 * _taken.Count && shortest > 0; j++)
            {
                var place = new Vector2(GetSide(i, 0), GetSide(j, 1));
                var way = Vector2.DistanceSquared(place, wanted);
                if (way < shortest && place == Vector2.Clamp(place, Vector2.Zero, room) && IsClear(area with { Min = place }))
                    (best, shortest) = (place, way);
            }
        }

        return best - area.Min;

        float GetSide(int index, int axis) => index < 0 ? wanted[axis]
            : index % 2 == 0 ? _taken[index / 2].Min[axis] - area.Size[axis]
            : _taken[index / 2].Max[axis];
    }

    internal void Add(EdgeTaker taker) => _takers.Add(taker);

    internal void Remove(EdgeTaker taker) => _takers.Remove(taker);

    /// <summary>It may touch what is taken.</summary>
    private bool IsClear(Area area)
    {
        foreach (var taken in _taken)
        {
            if (!taken.Clip(area.Grow(-0.5f)).IsEmpty)
                return false;
        }

        return true;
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
