using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Navigation;

/// <summary>What is solid above each cell of a square piece of the world, from the bottom up.</summary>
internal sealed class SpanColumns
{
    /// <summary>Not an area: one can't stand on it.</summary>
    public const int Blocked = -1;

    // Surfaces this near to each other are one.
    private const float Join = 0.02f;

    private readonly int[] _first;
    private readonly List<Span> _spans = [];

    // Of the one shape that is being added: its extent by column, and the columns that it has reached.
    private readonly Span?[] _solid;
    private readonly List<int> _solidColumns = [];
    private readonly float _cell;
    private readonly float _flattest;
    private Vector2 _corner;

    /// <param name="width">Cells on a side.</param>
    public SpanColumns(int width, NavMeshSettings settings)
    {
        Width = width;
        _cell = settings.CellSize;
        _flattest = MathF.Cos(settings.MaxSlope * MathF.PI / 180);
        _first = new int[width * width];
        _solid = new Span?[width * width];
    }

    public int Width { get; }

    public int First(int column) => _first[column];

    public Span this[int span] => _spans[span];

    /// <summary>Empties it for another piece of the world.</summary>
    /// <param name="corner">The corner with the lowest x and z.</param>
    public void Begin(Vector2 corner)
    {
        _corner = corner;
        _spans.Clear();
        Array.Fill(_first, -1);
    }

    /// <summary>Adds each triangle as it is, as thin as a sheet.</summary>
    public void AddSurface(ReadOnlySpan<Vector3> corners, ReadOnlySpan<int> indices, int area)
    {
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            var (a, b, c) = (corners[indices[i]], corners[indices[i + 1]], corners[indices[i + 2]]);
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            var own = normal.Y >= _flattest ? area : Blocked;
            foreach (var slice in new TriangleSlices(a, b, c, _corner, _cell, Width))
            {
                // On slopes the height in the middle of the cell is wanted, not that of its highest corner.
                var top = own == Blocked ? slice.Top : Math.Clamp(PlaneAt(a, normal, slice.Column), slice.Bottom, slice.Top);
                Add(slice.Column, slice.Bottom, top, own);
            }
        }
    }

    /// <summary>Fills everything between the lowest and the highest triangle: the shape must be convex.</summary>
    public void AddSolid(ReadOnlySpan<Vector3> corners, ReadOnlySpan<int> indices, int area)
    {
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            var (a, b, c) = (corners[indices[i]], corners[indices[i + 1]], corners[indices[i + 2]]);
            var steepness = MathF.Abs(Vector3.Normalize(Vector3.Cross(b - a, c - a)).Y);
            var own = steepness >= _flattest ? area : Blocked;
            foreach (var slice in new TriangleSlices(a, b, c, _corner, _cell, Width))
                Extend(slice, own);
        }
        foreach (var column in _solidColumns)
        {
            var solid = _solid[column]!.Value;
            Add(column, solid.Bottom, solid.Top, solid.Area);
            _solid[column] = null;
        }
        _solidColumns.Clear();
    }

    /// <summary>A box along the axes needs no slicing, and most of the ground is made of such.</summary>
    public void AddBox(Bounds box, int area)
    {
        var (from, to) = ((new Vector2(box.Min.X, box.Min.Z) - _corner) / _cell, (new Vector2(box.Max.X, box.Max.Z) - _corner) / _cell);
        var (left, right) = ((int)Math.Max(from.X, 0), (int)Math.Min(MathF.Ceiling(to.X), Width));
        for (var z = (int)Math.Max(from.Y, 0); z < Math.Min(to.Y, Width); z++)
        {
            for (var x = left; x < right; x++)
                Add(z * Width + x, box.Min.Y, box.Max.Y, area);
        }
    }

    private void Extend(TriangleSlices.Slice slice, int area)
    {
        if (_solid[slice.Column] is not { } known)
        {
            _solidColumns.Add(slice.Column);
            known = new Span(slice.Bottom, slice.Top, area, -1);
        }
        var isOnTop = slice.Top > known.Top + Join || (slice.Top > known.Top - Join && area != Blocked);
        _solid[slice.Column] =
            new Span(Math.Min(known.Bottom, slice.Bottom), Math.Max(known.Top, slice.Top), isOnTop ? area : known.Area, -1);
    }

    private float PlaneAt(Vector3 point, Vector3 normal, int column)
    {
        var x = _corner.X + (column % Width + 0.5f) * _cell;
        var z = _corner.Y + (column / Width + 0.5f) * _cell;
        return point.Y - (normal.X * (x - point.X) + normal.Z * (z - point.Z)) / normal.Y;
    }

    private void Add(int column, float bottom, float top, int area)
    {
        var previous = -1;
        var at = _first[column];
        while (at >= 0 && _spans[at].Bottom <= top + Join)
        {
            var known = _spans[at];
            if (known.Top < bottom - Join)
            {
                previous = at;
                at = known.Next;
                continue;
            }
            area = known.Top > top + Join ? known.Area : top > known.Top + Join ? area : Math.Max(area, known.Area);
            bottom = Math.Min(bottom, known.Bottom);
            top = Math.Max(top, known.Top);
            at = known.Next;
        }
        _spans.Add(new Span(bottom, top, area, at));
        if (previous < 0)
            _first[column] = _spans.Count - 1;
        else
            _spans[previous] = _spans[previous] with { Next = _spans.Count - 1 };
    }

    public readonly record struct Span(float Bottom, float Top, int Area, int Next);
}
