using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Rendering;

/// <summary>Projections of a view along negative z to the clip space of OpenGL.</summary>
internal static class Projections
{
    public static Matrix Perspective(float verticalDegrees, float aspect, float near, float far)
    {
        var scale = 1 / MathF.Tan(verticalDegrees * MathF.PI / 360);
        return new Matrix(new Matrix4x4(
            scale / aspect, 0, 0, 0,
            0, scale, 0, 0,
            0, 0, (far + near) / (near - far), -1,
            0, 0, 2 * far * near / (near - far), 0));
    }

    /// <summary>Mirrors in the level plane at a height.</summary>
    public static Matrix Mirror(float height) => Matrix.Move(new Vector3(0, 2 * height, 0)) * Matrix.Scale(new Vector3(1, -1, 1));

    /// <summary>Tilts the near plane of a projection so that it is the level plane at a height.</summary>
    public static Matrix ClipBelow(in Matrix projection, in Matrix worldToCamera, float height)
    {
        var normal = Vector3.Normalize(worldToCamera.Direction(Vector3.UnitY));
        var plane = new Vector4(normal, -Vector3.Dot(worldToCamera.Point(new Vector3(0, height, 0)), normal));
        var farCorner = projection.Inverse().Apply(new Vector4(MathF.Sign(plane.X), MathF.Sign(plane.Y), 1, 1));
        plane *= 2 / Vector4.Dot(plane, farCorner);
        var m = projection.Transposed;
        (m.M13, m.M23, m.M33, m.M43) = (plane.X - m.M14, plane.Y - m.M24, plane.Z - m.M34, plane.W - m.M44);
        return new Matrix(m);
    }

    public static Matrix Orthographic(float halfWidth, float halfHeight, float near, float far) => new(new Matrix4x4(
        1 / halfWidth, 0, 0, 0,
        0, 1 / halfHeight, 0, 0,
        0, 0, 2 / (near - far), 0,
        0, 0, (far + near) / (near - far), 1));
}
