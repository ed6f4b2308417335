using Murvel.Platform.Assets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Client.Places;

/// <summary>What only the world map has.</summary>
public static class MapRecipes
{
    /// <summary>How far clouds need light; the rest is their own.</summary>
    private const float CloudShade = 0.5f;

    /// <summary>A pole of a metre's length.</summary>
    [Recipe("mesh/map_pole")]
    public static Mesh Pole(float radius = 0.12f) => Shape.Cylinder(6, radius, 1).Paint(Color.Parse("#f0e4c8")).ToMesh();

    [Recipe("mat/map_grass")]
    public static Material Grass(AssetStore assets) => new("map_grass")
    {
        Map = assets.Load<Texture>("tex/grass"),
        DoubleSided = true,
    };

    /// <summary>Roads are bands without a back, and cover the sea.</summary>
    [Recipe("mat/map_road")]
    public static Material Road() => new("unlit") { DoubleSided = true };

    /// <summary>Trodden earth, a metre across from its middle.</summary>
    [Recipe("mesh/map_yard")]
    public static Mesh Yard() => Shape.Lathe(12, (1, 0), (0.94f, 0.05f)).Roughen(3, 0.05f, 0.4f).Paint(Color.Parse("#c8a878")).Speckle(2).ToMesh();

    /// <summary>Lies around a place, a metre from its middle.</summary>
    [Recipe("mesh/map_ring")]
    public static Mesh Ring() => Shape.Band(40, (1, 0), (0.99f, 0.03f), (0.9f, 0.03f), (0.89f, 0)).Paint(Color.White).ToMesh();

    /// <summary>A heap of cloud, flat at its lower side.</summary>
    [Recipe("mesh/map_cloud")]
    public static Mesh Cloud(int seed = 0, float size = 10)
    {
        var (cloud, random) = (new Shape(), new UniformRandom(seed));
        for (var i = 0; i < 9; i++)
        {
            var (at, radius) = (random.InCircle(size), random.Range(0.32f, 0.5f) * size);
            cloud.Add(Shape.Ball(radius * (1 - 0.4f * at.Length() / size), 2).Scale(1, 0.5f, 1).Move(at.X, 0, at.Y));
        }

        return cloud.Map(static point => point with { Y = Math.Max(point.Y, -0.4f) }).Roughen(seed, 0.5f, 3)
            .Paint(Color.Parse("#f4f8fa")).Ground(0.14f).Paint(static (_, _, old) => old.WithAlpha(CloudShade)).ToMesh();
    }
}
