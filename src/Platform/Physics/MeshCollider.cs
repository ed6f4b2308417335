using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;

namespace Murvel.Platform.Physics;

/// <summary>
/// The surface of a mesh, for ground and walls. Where it has to have an inside, as a trigger or as a part of a rigid body, the
/// hull around the mesh takes its place.
/// </summary>
public sealed class MeshCollider : Collider
{
    private Mesh? _mesh;
    private bool _convex;

    public Mesh? Mesh
    {
        get => _mesh;
        set => Set(ref _mesh, value);
    }

    /// <summary>Take the hull in any case: much cheaper for rocks and crates.</summary>
    public bool Convex
    {
        get => _convex;
        set => Set(ref _convex, value);
    }

    public override Bounds LocalBounds => Bounds.Around(Center + (Mesh?.Bounds.Center ?? default), Mesh?.Bounds.Size ?? default);

    internal override IEnumerable<RigidBodyShape> CreateShapes(Placement place, Vector3 scale, bool solidBody)
    {
        if (_mesh is null || _mesh.IndexCount == 0)
            return [];
        var vertices = new JVector[_mesh.Vertices.Length];
        for (var i = 0; i < vertices.Length; i++)
            vertices[i] = place.Point((_mesh.Vertices[i].Position + Center) * scale);
        if (_convex || solidBody || IsTrigger)
            return [new PointCloudShape(ShapeHelper.SampleHull(vertices, subdivisions: 3))];
        return SurfaceTriangle.All(vertices, _mesh.Indices);
    }
}
