using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Vertex = Murvel.Platform.Meshes.Vertex;

namespace Murvel.Client.Characters;

/// <summary>The shapes of marks on the ground.</summary>
public static class AreaFieldRecipes
{
    /// <summary>A flat sector of radius 1 that opens towards +z.</summary>
    /// <param name="angle">Degrees.</param>
    /// <param name="inner">The radius of its hole.</param>
    /// <param name="height">Metres above its origin.</param>
    [Recipe("mesh/area_sector")]
    public static Mesh Sector(int angle = 360, float inner = 0, float height = 0)
    {
        var (steps, above) = (Math.Max(angle / 10, 2), height * Vector3.UnitY);
        var vertices = new Vertex[2 * (steps + 1)];
        var indices = new List<int>();
        for (var i = 0; i <= steps; i++)
        {
            var outwards = CharacterMath.RotateY(Vector3.UnitZ, angle * ((float)i / steps - 0.5f));
            vertices[2 * i] = new Vertex(outwards * inner + above, Vector3.UnitY, default, uint.MaxValue);
            vertices[2 * i + 1] = new Vertex(outwards + above, Vector3.UnitY, default, uint.MaxValue);
            if (i < steps)
                indices.AddRange([2 * i, 2 * i + 1, 2 * i + 3, 2 * i, 2 * i + 3, 2 * i + 2]);
        }
        return new Mesh(vertices, [.. indices]);
    }
}
