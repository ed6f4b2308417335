using System.Numerics;

namespace Murvel.Platform.Physics;

/// <summary>Ground given by heights on a square grid that begins at the origin.</summary>
public sealed class HeightField
{
    private readonly float[] _heights;

    /// <param name="heights">In metres, row by row along x.</param>
    /// <param name="width">The number of points in a row.</param>
    /// <param name="cell">Metres between two points.</param>
    public HeightField(ReadOnlySpan<float> heights, int width, float cell = 1)
    {
        if (width < 2 || heights.Length < 2 * width || heights.Length % width != 0)
            throw new ArgumentException($"{heights.Length} heights make no rows of {width}", nameof(heights));
        _heights = heights.ToArray();
        Width = width;
        Cell = cell;
    }

    /// <summary>Points in a row.</summary>
    public int Width { get; }

    public int Rows => _heights.Length / Width;

    public float Cell { get; }

    public float this[int x, int z] => _heights[Math.Clamp(z, 0, Rows - 1) * Width + Math.Clamp(x, 0, Width - 1)];

    /// <summary>Two triangles for each cell, clockwise as seen from above.</summary>
    public (Vector3[] Corners, int[] Indices) Triangulate()
    {
        var corners = new Vector3[_heights.Length];
        for (var i = 0; i < corners.Length; i++)
            corners[i] = new Vector3(i % Width * Cell, _heights[i], i / Width * Cell);
        var indices = new int[(Rows - 1) * (Width - 1) * 6];
        var at = 0;
        for (var z = 0; z < Rows - 1; z++)
        {
            for (var x = 0; x < Width - 1; x++)
            {
                var corner = z * Width + x;
                ReadOnlySpan<int> quad = [corner, corner + Width, corner + 1, corner + 1, corner + Width, corner + Width + 1];
                quad.CopyTo(indices.AsSpan(at));
                at += 6;
            }
        }
        return (corners, indices);
    }
}
