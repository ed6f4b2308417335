using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Murvel.Platform.Physics;

/// <summary>Ground given by heights on a square grid whose first corner is at the object's place; x runs fastest.</summary>
public sealed class HeightFieldCollider : Collider
{
    private float[] _heights = [];
    private int _width;
    private float _cell = 1;

    /// <summary>The number of points along x.</summary>
    public int Width => _width;

    /// <summary>Metres between two points.</summary>
    public float Cell => _cell;

    public IReadOnlyList<float> Heights => _heights;

    /// <param name="heights">In metres, row by row.</param>
    /// <param name="width">The number of points in a row.</param>
    /// <param name="cell">Metres between two points.</param>
    public void SetHeights(float[] heights, int width, float cell)
    {
        if (width < 2 || heights.Length % width != 0)
            throw new ArgumentException($"{heights.Length} heights make no rows of {width}", nameof(heights));
        _width = width;
        _cell = cell;
        Set(ref _heights, (float[])heights.Clone());
    }

    internal override IEnumerable<RigidBodyShape> CreateShapes(Placement place, Vector3 scale, bool solidBody)
    {
        if (_width == 0)
            return [];
        var rows = _heights.Length / _width;
        var vertices = new JVector[_heights.Length];
        for (var i = 0; i < vertices.Length; i++)
            vertices[i] = place.Point((new Vector3(i % _width * _cell, _heights[i], i / _width * _cell) + Center) * scale);
        var indices = new int[(rows - 1) * (_width - 1) * 6];
        var at = 0;
        for (var z = 0; z < rows - 1; z++)
        {
            for (var x = 0; x < _width - 1; x++)
            {
                var corner = z * _width + x;
                ReadOnlySpan<int> quad = [corner, corner + _width, corner + 1, corner + 1, corner + _width, corner + _width + 1];
                quad.CopyTo(indices.AsSpan(at));
                at += 6;
            }
        }
        return SurfaceTriangle.All(vertices, indices);
    }
}
