/*
 * Splits a triangle by two nested cuts: rows come off along z, then cells come off each row along
 * x. SpanColumns walks it with foreach, and each successful MoveNext gives one Slice, with the
 * column as z * width + x and the height range of the piece. Cuts must go in ascending order,
 * because CutOff removes what lies below from the polygon it is called on. What lies outside the
 * grid is cut away or not reached.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Murvel.Platform.Navigation;

/// <summary>Cuts a triangle into the cells that it lies over and gives its lowest and highest point in each.</summary>
/// <remarks>Its work is over before the runtime would find it worth optimizing, so it asks for that at once.</remarks>
internal ref struct TriangleSlices
{
    private readonly Vector2 _corner;
    private readonly float _cell;
    private readonly int _width;
    private readonly int _lastRow;
    private Polygon _rest;
    private Polygon _row;
    private int _z;
    private int _x;
    private int _lastX;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public TriangleSlices(Vector3 a, Vector3 b, Vector3 c, Vector2 corner, float cell, int width)
    {
        _corner = corner;
        _cell = cell;
        _width = width;
        _rest = new Polygon(a, b, c);
        var (low, high) = _rest.Range(2);
        _z = Math.Max(Cell(low, corner.Y), 0);
        _lastRow = Math.Min(Cell(high, corner.Y), width - 1);
        if (low < corner.Y)
            _ = _rest.CutOff(2, corner.Y);
        // MoveNext steps to the next row before it cuts, and the empty range from 0 to -1 sends it
        // straight there.
        _z--;
        _x = 0;
        _lastX = -1;
    }

    public Slice Current { get; private set; }

    /// <summary>
    /// A copy, so a loop uses up its own state and not this one.
    /// </summary>
    public readonly TriangleSlices GetEnumerator() => this;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public bool MoveNext()
    {
        while (true)
        {
            while (_x <= _lastX)
            {
                var piece = _row.CutOff(0, _corner.X + (_x + 1) * _cell);
                var x = _x++;
                // A piece that only touches the cell's edge can have one or two points and covers
                // nothing.
                if (piece.Count < 3)
                    continue;
                var (bottom, top) = piece.Range(1);
                Current = new Slice(_z * _width + x, bottom, top);
                return true;
            }
            if (++_z > _lastRow)
                return false;
            _row = _rest.CutOff(2, _corner.Y + (_z + 1) * _cell);
            if (_row.Count < 3)
                continue;
            var (left, right) = _row.Range(0);
            _x = Math.Max(Cell(left, _corner.X), 0);
            _lastX = Math.Min(Cell(right, _corner.X), _width - 1);
            if (left < _corner.X)
                _ = _row.CutOff(0, _corner.X);
        }
    }

    /// <summary>
    /// Clamped before the cast, so that far points can't overflow an int. Floor turns -0.3 into -1,
    /// where a bare cast would give 0.
    /// </summary>
    private readonly int Cell(float at, float from) => (int)MathF.Floor(Math.Clamp((at - from) / _cell, -1, _width + 1));

    public readonly record struct Slice(int Column, float Bottom, float Top);

    /// <summary>
    /// A triangle cut by the four sides of a cell has at most seven corners.
    /// </summary>
    [InlineArray(8)]
    private struct Points
    {
        private Vector3 _first;
    }

    private struct Polygon
    {
        private Points _points;

        public Polygon(Vector3 a, Vector3 b, Vector3 c)
        {
            _points[0] = a;
            _points[1] = b;
            _points[2] = c;
            Count = 3;
        }

        public int Count { get; private set; }

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public readonly (float Low, float High) Range(int axis)
        {
            var (low, high) = (float.MaxValue, float.MinValue);
            for (var i = 0; i < Count; i++)
            {
                low = Math.Min(low, _points[i][axis]);
                high = Math.Max(high, _points[i][axis]);
            }
            return (low, high);
        }

        /// <summary>Gives the part below a value and keeps the rest.</summary>
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public Polygon CutOff(int axis, float value)
        {
            var (below, above) = (default(Polygon), default(Polygon));
            for (var i = 0; i < Count; i++)
            {
                var from = _points[i];
                var to = _points[i + 1 < Count ? i + 1 : 0];
                var (start, end) = (from[axis] - value, to[axis] - value);
                // A point on the line goes to both parts, so that they share their border.
                if (start <= 0)
                    below.Add(from);
                if (start >= 0)
                    above.Add(from);
                if ((start < 0 && end > 0) || (start > 0 && end < 0))
                {
                    // Distances of -1 and 3 put the crossing at -1 / (-1 - 3) = 0.25 of the way;
                    // as the signs differ, the divisor isn't zero.
                    var crossing = Vector3.Lerp(from, to, start / (start - end));
                    below.Add(crossing);
                    above.Add(crossing);
                }
            }
            this = above;
            return below;
        }

        private void Add(Vector3 point)
        {
            if (Count < 8)
                _points[Count++] = point;
        }
    }
}
