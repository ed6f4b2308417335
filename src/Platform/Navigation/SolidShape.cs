/*
 * Turns any kind of source into world-space triangles, which Fill then hands to a SpanColumns. The
 * constructor builds corners in the shape's own space, moves them by the source's Place and
 * derives the bounds from the result. Fill picks its path by shape: upright boxes go in as bounds,
 * other closed shapes as whole solids, meshes and terrain triangle by triangle. Contains answers
 * for modifier boxes, the sole shape for which the inverse placement is kept.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Physics;

namespace Murvel.Platform.Navigation;

/// <summary>A source as triangles in the world, made once and then only read.</summary>
internal sealed class SolidShape
{
    private const int Sides = 12;

    private readonly Vector3[] _corners;
    private readonly int[] _indices;
    private readonly Matrix _toBox;
    private readonly bool _fillsBounds;

    public SolidShape(NavMeshSource source)
    {
        Source = source;
        (_corners, _indices) = source.Shape switch
        {
            NavMeshShape.Mesh => FromMesh((Mesh)source.Data!),
            NavMeshShape.Terrain => ((HeightField)source.Data!).Triangulate(),
            NavMeshShape.Sphere => Round(source.Size, 0),
            NavMeshShape.Capsule =>
                Round(source.Size with { Y = Math.Min(source.Size.X, source.Size.Y) }, Math.Max(source.Size.Y - source.Size.X, 0)),
            _ => Box(source.Size),
        };
        for (var i = 0; i < _corners.Length; i++)
            _corners[i] = source.Place.Point(_corners[i]);
        // The corners must be in the world by now, and IsCornerOfBounds on the next line reads
        // these bounds.
        Bounds = Bounds.Of(_corners);
        _fillsBounds = source.Shape == NavMeshShape.Box && Array.TrueForAll(_corners, IsCornerOfBounds);
        if (source.Shape == NavMeshShape.ModifierBox)
            _toBox = source.Place.Inverse();
    }

    public NavMeshSource Source { get; }

    public Bounds Bounds { get; }

    /// <summary>
    /// Meaningful for a ModifierBox only, as _toBox stays at its default otherwise. With a height
    /// of 2, a local Y of -1.04 still counts: 1.04 - 1 is below 0.05.
    /// </summary>
    public bool Contains(Vector3 point)
    {
        // The ground below a box counts as inside when the box stands on it.
        var inside = Vector3.Abs(_toBox.Point(point)) - Source.Size / 2;
        return inside.X <= 0 && inside.Y <= 0.05f && inside.Z <= 0;
    }

    public void Fill(SpanColumns columns, Bounds area)
    {
        if (_fillsBounds)
        {
            columns.AddBox(Bounds, Source.Area);
            return;
        }
        if (Source.Shape is not (NavMeshShape.Mesh or NavMeshShape.Terrain))
        {
            columns.AddSolid(_corners, _indices, Source.Area);
            return;
        }
        Span<int> triangle = stackalloc int[3];
        // Triangles whose extent in X and Z misses the area are skipped; height plays no part.
        for (var i = 0; i + 2 < _indices.Length; i += 3)
        {
            _indices.AsSpan(i, 3).CopyTo(triangle);
            var (a, b, c) = (_corners[triangle[0]], _corners[triangle[1]], _corners[triangle[2]]);
            if (Math.Max(a.X, Math.Max(b.X, c.X)) >= area.Min.X && Math.Min(a.X, Math.Min(b.X, c.X)) <= area.Max.X
                && Math.Max(a.Z, Math.Max(b.Z, c.Z)) >= area.Min.Z && Math.Min(a.Z, Math.Min(b.Z, c.Z)) <= area.Max.Z)
                columns.AddSurface(_corners, triangle, Source.Area);
        }
    }

    /// <summary>
    /// Takes the nearer face on each axis, so a box turned by 90 degrees passes too, within about
    /// 0.1 mm.
    /// </summary>
    private bool IsCornerOfBounds(Vector3 point) => Vector3.Min(point - Bounds.Min, Bounds.Max - point).LengthSquared() < 1e-8f;

    private static (Vector3[], int[]) FromMesh(Mesh mesh) =>
        (Array.ConvertAll(mesh.Vertices, static vertex => vertex.Position), mesh.Indices);

    private static (Vector3[], int[]) Box(Vector3 size)
    {
        var corners = new Vector3[8];
        // Bits 0, 1 and 2 of the number choose the side in X, Y and Z: corner 5 is (0.5, -0.5,
        // 0.5) * size.
        for (var i = 0; i < 8; i++)
            corners[i] = new Vector3((i & 1) - 0.5f, ((i >> 1) & 1) - 0.5f, ((i >> 2) & 1) - 0.5f) * size;
        return (corners,
        [
            0, 1, 5, 0, 5, 4, 2, 6, 7, 2, 7, 3, 0, 2, 3, 0, 3, 1,
            4, 5, 7, 4, 7, 6, 0, 4, 6, 0, 6, 2, 1, 3, 7, 1, 7, 5,
        ]);
    }

    /// <summary>An ellipsoid, pulled apart in its middle to a capsule.</summary>
    private static (Vector3[], int[]) Round(Vector3 size, float pulled)
    {
        const int Rings = 8;
        var corners = new Vector3[Rings * Sides];
        var indices = new List<int>();
        for (var ring = 0; ring < Rings; ring++)
        {
            var isUpper = ring >= Rings / 2;
            // Rings 3 and 4 both get a quarter turn, the equator, so pulling them apart makes the
            // straight wall. A capsule 0.8 wide and 1.8 high is pulled by 1, which puts them at
            // -0.5 and 0.5.
            var rise = MathF.PI * (isUpper ? ring - 1 : ring) / (Rings - 2);
            for (var side = 0; side < Sides; side++)
            {
                var turn = MathF.Tau * side / Sides;
                var point = new Vector3(MathF.Sin(rise) * MathF.Cos(turn), -MathF.Cos(rise), MathF.Sin(rise) * MathF.Sin(turn)) * size / 2;
                corners[ring * Sides + side] = point + new Vector3(0, isUpper ? pulled / 2 : -pulled / 2, 0);
                if (ring == 0)
                    continue;
                // The remainder joins the last side to the first.
                var (a, b) = (ring * Sides + side, ring * Sides + (side + 1) % Sides);
                indices.AddRange([a - Sides, b - Sides, a, a, b - Sides, b]);
            }
        }
        return (corners, [.. indices]);
    }
}
