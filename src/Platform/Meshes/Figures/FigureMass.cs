using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Meshes;

/// <summary>A named ball of a figure, such as its head, on whose surface other things are put.</summary>
internal sealed record FigureMass(Vector3 Center, Vector3 Radii, Quaternion Turn, string Bone)
{
    /// <param name="yaw">Degrees from the front to the right.</param>
    /// <param name="pitch">Degrees upwards; beyond 90 it goes on down the back.</param>
    public (Vector3 Point, Vector3 Normal) SurfaceAt(float yaw, float pitch) =>
        Surface(Vector3.Transform(Vector3.UnitZ, Facing(yaw, pitch)));

    /// <summary>Bends a shape that looks along z around the surface; its z becomes the height above it.</summary>
    public Shape Wrap(Shape shape, float yaw, float pitch)
    {
        var facing = Facing(yaw, pitch);
        var (right, up) = (Vector3.Transform(Vector3.UnitX, facing), Vector3.Transform(Vector3.UnitY, facing));
        var perUnit = new Vector2(1 / (right * Radii).Length(), 1 / (up * Radii).Length());
        return shape.Map(point =>
        {
            var arc = point.AsVector2() * perUnit;
            var angle = Math.Max(arc.Length(), 1e-5f);
            var (at, normal) = Surface(Vector3.Transform(new Vector3(arc / angle * MathF.Sin(angle), MathF.Cos(angle)), facing));
            return at + normal * point.Z;
        });
    }

    private static Quaternion Facing(float yaw, float pitch) => Angles.FromEuler(-pitch, yaw, 0);

    private (Vector3 Point, Vector3 Normal) Surface(Vector3 direction) =>
        (Center + Vector3.Transform(direction * Radii, Turn), Vector3.Transform(Vector3.Normalize(direction / Radii), Turn));
}
