using System.Numerics;
using Murvel.Platform.Meshes;

namespace Murvel.Platform.Rendering;

/// <summary>A rectangle in the world, from its lower left corner along two sides.</summary>
internal readonly record struct Quad(Vector3 Corner, Vector3 Right, Vector3 Up, Vector2 UvMin, Vector2 UvMax)
{
    /// <summary>Writes its two triangles into six corners.</summary>
    public void Write(Span<Vertex> corners, uint color)
    {
        var lowerLeft = new Vertex(Corner, Vector3.UnitY, UvMin, color);
        var upperRight = new Vertex(Corner + Right + Up, Vector3.UnitY, UvMax, color);
        corners[0] = corners[3] = lowerLeft;
        corners[1] = new Vertex(Corner + Up, Vector3.UnitY, new Vector2(UvMin.X, UvMax.Y), color);
        corners[2] = corners[4] = upperRight;
        corners[5] = new Vertex(Corner + Right, Vector3.UnitY, new Vector2(UvMax.X, UvMin.Y), color);
    }
}
