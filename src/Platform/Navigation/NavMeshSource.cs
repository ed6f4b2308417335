using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;

namespace Murvel.Platform.Navigation;

public enum NavMeshShape
{
    /// <summary>Surfaces: ground, walls, bridges.</summary>
    Mesh,
    Terrain,
    Box,
    Sphere,
    Capsule,

    /// <summary>Changes the area of the ground inside it, or takes it away.</summary>
    ModifierBox,
}

/// <summary>Something solid that walkers stand on or have to go around.</summary>
/// <param name="Area">See <see cref="NavMeshAreas"/>: whether one may stand on top.</param>
/// <param name="Place">From the shape to the world, without scale for all but meshes.</param>
/// <param name="Size">Of all but meshes and terrain, from side to side.</param>
/// <param name="Data">The <see cref="Mesh"/> or <see cref="HeightField"/>.</param>
public readonly record struct NavMeshSource(NavMeshShape Shape, int Area, Matrix Place, Vector3 Size = default, object? Data = null)
{
    public static NavMeshSource From(Collider collider, int area = NavMeshAreas.Walkable)
    {
        var transform = collider.Transform;
        var stretch = Vector3.Abs(transform.Scale);
        switch (collider)
        {
            case BoxCollider box:
                return new NavMeshSource(NavMeshShape.Box, area, Solid(transform, box.Center, Quaternion.Identity), stretch * box.Size);
            case SphereCollider sphere:
                var across = stretch * (2 * sphere.Radius);
                return new NavMeshSource(NavMeshShape.Sphere, area, Solid(transform, sphere.Center, Quaternion.Identity), across);
            case CapsuleCollider capsule:
                var width = 2 * capsule.Radius;
                var turn = Angles.FromUpTo(capsule.Axis);
                var size = stretch * new Vector3(width, capsule.Height, width);
                return new NavMeshSource(NavMeshShape.Capsule, area, Solid(transform, capsule.Center, turn), size);
            case MeshCollider { Mesh: { } mesh } surface:
                return FromMesh(mesh, transform.World * Matrix.Move(surface.Center), area);
            case HeightFieldCollider { Field: { } field } ground:
                return new NavMeshSource(NavMeshShape.Terrain, area, transform.World * Matrix.Move(ground.Center), Data: field);
            default:
                throw new ArgumentException($"a {collider.GetType().Name} without a shape is no ground", nameof(collider));
        }
    }

    public static NavMeshSource FromMesh(Mesh mesh, Matrix place, int area = NavMeshAreas.Walkable) =>
        new(NavMeshShape.Mesh, area, place, Data: mesh);

    /// <summary>A box, placed by an object, in which nobody may walk.</summary>
    public static NavMeshSource Blocking(Transform transform, Vector3 center, Vector3 size) => new(
        NavMeshShape.ModifierBox, NavMeshAreas.NotWalkable, Solid(transform, center, Quaternion.Identity), Vector3.Abs(transform.Scale) * size);

    /// <summary>Whether it is less than <paramref name="room"/> metres beside the straight way between two points. Round shapes count as boxes.</summary>
    internal bool IsInTheWay(Vector3 from, Vector3 to, float room)
    {
        var size = Size + new Vector3(2 * room, 0, 2 * room);
        // Most are far away, and turning the way into a box costs more than looking how near it comes.
        var reach = (size.Length() + Vector3.Distance(from, to)) / 2;
        if (Vector3.DistanceSquared(Place.Translation, (from + to) / 2) > reach * reach)
            return false;

        var inside = Place.Inverse();
        var (start, half) = (inside.Point(from), size / 2);
        var way = inside.Point(to) - start;
        var (enters, leaves) = (0f, 1f);
        for (var axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(way[axis]) < 1e-6f)
            {
                if (MathF.Abs(start[axis]) > half[axis])
                    return false;
                continue;
            }

            var (one, other) = ((-half[axis] - start[axis]) / way[axis], (half[axis] - start[axis]) / way[axis]);
            (enters, leaves) = (Math.Max(enters, Math.Min(one, other)), Math.Min(leaves, Math.Max(one, other)));
        }

        return enters <= leaves;
    }

    private static Matrix Solid(Transform transform, Vector3 center, Quaternion turn) =>
        Matrix.Place(transform.ToWorld(center), transform.Rotation * turn, Vector3.One);
}
