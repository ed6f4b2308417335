/*
 * Splits a triangle mesh into solver shapes and tests rays against each by itself. All builds one
 * mesh that its shapes share. LocalRayCast looks up a shape's corners there by index and accepts
 * hits slightly past the edges.
 */
using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Murvel.Platform.Physics;

/// <summary>
/// A triangle of a surface. The solver's own lets rays slip through exactly between two neighbours, which happens to everybody
/// who stands on a whole number of metres.
/// </summary>
internal sealed class SurfaceTriangle(TriangleMesh mesh, int index) : TriangleShape(mesh, index)
{
    private const float Tolerance = 1e-5f;

    public static IEnumerable<RigidBodyShape> All(JVector[] vertices, int[] indices)
    {
        var mesh = new TriangleMesh(vertices, indices, ignoreDegenerated: true);
        // The mesh leaves out triangles without area, so its own count is the limit, not the
        // input's.
        for (var i = 0; i < mesh.Indices.Length; i++)
            yield return new SurfaceTriangle(mesh, i);
    }

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        ref readonly var corners = ref Mesh.Indices[Index];
        Vector3 a = Mesh.Vertices[corners.IndexA];
        Vector3 sideB = Mesh.Vertices[corners.IndexB] - a;
        Vector3 sideC = Mesh.Vertices[corners.IndexC] - a;
        normal = default;
        lambda = float.PositiveInfinity;

        Vector3 ray = direction;
        var across = Vector3.Cross(ray, sideC);
        var determinant = Vector3.Dot(sideB, across);
        // Near zero the ray runs along the plane, and the divisions below would blow up.
        if (MathF.Abs(determinant) < 1e-12f)
            return false;
        Vector3 way = (Vector3)origin - a;
        var b = Vector3.Dot(way, across) / determinant;
        var turned = Vector3.Cross(way, sideB);
        var c = Vector3.Dot(ray, turned) / determinant;
        var distance = Vector3.Dot(sideC, turned) / determinant;
        // b and c are shares of the two sides; b = -0.000005 still hits, so rounding at a shared
        // edge loses no ray.
        if (b < -Tolerance || c < -Tolerance || b + c > 1 + Tolerance || distance < 0)
            return false;
        lambda = distance;
        // The determinant is positive when the ray runs against the cross product, so its sign
        // turns the normal towards the ray's origin.
        normal = Vector3.Normalize(Vector3.Cross(sideB, sideC)) * MathF.Sign(determinant);
        return true;
    }
}
