using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <summary>Tells what stands between a camera and a point, by the triangles that are drawn: a tree's crown has no collider.</summary>
internal sealed class SightLines
{
    /// <summary>Metres. Grass and flowers hide nobody.</summary>
    private const float Low = 0.6f;

    /// <summary>Metres around the middle of a body.</summary>
    private const float BodyRadius = 0.7f;

    private readonly List<(Mesh Mesh, Matrix ToMesh, Bounds Bounds)> _things = [];
    private readonly Vector3[] _bodies;

    /// <param name="stage">Of the location.</param>
    /// <param name="around">What is further away doesn't matter.</param>
    /// <param name="bodies">The middles of those who may stand in the way.</param>
    public SightLines(Stage stage, Bounds around, IEnumerable<Vector3> bodies)
    {
        _bodies = [.. bodies];
        foreach (var renderer in stage.Rendering.Renderers)
        {
            if (renderer is MeshRenderer { Mesh: { } mesh })
                Add(mesh, renderer.Transform.World, around);
            if (renderer is not InstancedRenderer { Mesh: { } copied } many || copied.Bounds.Size.Y < Low || !many.Bounds.Overlaps(around))
                continue;
            foreach (ref readonly var place in many.Places.AsSpan())
                Add(copied, place, around);
        }
    }

    public bool IsBlocked(Vector3 from, Vector3 to)
    {
        var way = to - from;
        foreach (var middle in _bodies)
        {
            var along = Math.Clamp(Vector3.Dot(middle - from, way) / way.LengthSquared(), 0, 1);
            if (Vector3.Distance(from + way * along, middle) < BodyRadius)
                return true;
        }

        var between = Bounds.Of([from, to]);
        foreach (var (mesh, toMesh, bounds) in _things)
        {
            if (bounds.Overlaps(between) && Hits(mesh, toMesh.Point(from), toMesh.Direction(way)))
                return true;
        }

        return false;
    }

    /// <summary>The part of a way after which it first meets this one; infinite if it never does.</summary>
    public static float Measure(MeshRenderer renderer, Vector3 from, Vector3 way)
    {
        if (renderer.Mesh is not { } mesh)
            return float.PositiveInfinity;
        var toMesh = renderer.Transform.World.Inverse();
        var (start, along, nearest) = (toMesh.Point(from), toMesh.Direction(way), float.PositiveInfinity);
        var (vertices, indices) = (mesh.Vertices, mesh.Indices);
        for (var i = 0; i + 2 < indices.Length; i += 3)
            nearest = Math.Min(nearest, Cross(start, along, vertices[indices[i]].Position, vertices[indices[i + 1]].Position, vertices[indices[i + 2]].Position));
        return nearest;
    }

    private void Add(Mesh mesh, in Matrix place, Bounds around)
    {
        if (mesh.Bounds.Moved(place) is var bounds && bounds.Overlaps(around) && bounds.Size.Y > Low)
            _things.Add((mesh, place.Inverse(), bounds));
    }

    private static bool Hits(Mesh mesh, Vector3 start, Vector3 way)
    {
        var (vertices, indices) = (mesh.Vertices, mesh.Indices);
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            if (Cross(start, way, vertices[indices[i]].Position, vertices[indices[i + 1]].Position, vertices[indices[i + 2]].Position) <= 1)
                return true;
        }

        return false;
    }

    /// <summary>The part of the way after which it meets the triangle, from either side; infinite if it doesn't.</summary>
    private static float Cross(Vector3 start, Vector3 way, Vector3 a, Vector3 b, Vector3 c)
    {
        var (ab, ac) = (b - a, c - a);
        var normal = Vector3.Cross(way, ac);
        var volume = Vector3.Dot(ab, normal);
        if (Math.Abs(volume) < 1e-8f)
            return float.PositiveInfinity;

        var side = start - a;
        var u = Vector3.Dot(side, normal) / volume;
        var cross = Vector3.Cross(side, ab);
        var v = Vector3.Dot(way, cross) / volume;
        return u >= 0 && v >= 0 && u + v <= 1 && Vector3.Dot(ac, cross) / volume is >= 0 and var part ? part : float.PositiveInfinity;
    }
}
