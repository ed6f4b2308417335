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

    public static Matrix Orthographic(float halfWidth, float halfHeight, float near, float far) => new(new Matrix4x4(
        1 / halfWidth, 0, 0, 0,
        0, 1 / halfHeight, 0, 0,
        0, 0, 2 / (near - far), 0,
        0, 0, (far + near) / (near - far), 1));
}
