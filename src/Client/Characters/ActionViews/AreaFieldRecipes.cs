using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Vertex = Murvel.Platform.Meshes.Vertex;

namespace Murvel.Client.Characters;

/// <summary>The shapes of marks on the ground.</summary>
public static class AreaFieldRecipes
{
    /// <summary>A flat sector that opens towards +z.</summary>
    /// <param name="angle">Degrees.</param>
    /// <param name="inner">The radius of its hole.</param>
    /// <param name="height">Metres above its origin.</param>
    /// <param name="outer">Its radius.</param>
    [Recipe("mesh/area_sector")]
    public static Mesh Sector(int angle = 360, float inner = 0, float height = 0, float outer = 1)
    {
        // A full one has rings, so that it can bend with the ground.
        var (steps, rings, above) = (Math.Max(angle / 10, 2), inner < 0.5f ? 6 : 1, height * Vector3.UnitY);
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        for (var i = 0; i <= steps; i++)
        {
            var outwards = CharacterMath.RotateY(Vector3.UnitZ, angle * ((float)i / steps - 0.5f));
            for (var ring = 0; ring <= rings; ring++)
            {
                var (corner, next) = (vertices.Count, vertices.Count + rings + 1);
                vertices.Add(new Vertex(outwards * float.Lerp(inner, outer, (float)ring / rings) + above, Vector3.UnitY, default, uint.MaxValue));
                if (i < steps && ring < rings)
                    indices.AddRange([corner, corner + 1, next + 1, corner, next + 1, next]);
            }
        }
        return new Mesh([.. vertices], [.. indices]);
    }
}
