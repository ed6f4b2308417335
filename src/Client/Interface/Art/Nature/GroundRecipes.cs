/*
 * Makes the terrain material, the grass material and the grass texture for a season. Ground and
 * Meadow both start from SeasonPalette and darken by the same step for each depth, so that blades
 * and soil keep matching. Meadow loads its map from the asset store under "tex/grass", the name
 * that Grass is registered with. Ground also tells the shader which kind of surface each layer is,
 * by the numbers of the constants below.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Client.Interface;

/// <summary>The materials of a season's terrain and grass, with their textures.</summary>
public static class GroundRecipes
{
    /// <summary>The kinds of ground that feet know, by their numbers.</summary>
    private const int Dry = 0, Snow = 1, Stone = 2, GreenGrass = 5, DryGrass = 8;

    /// <summary>
    /// Multiplied by the depth: 0 leaves the palette as it is, 2 shades it by -0.44.
    /// </summary>
    private const float DepthShade = -0.22f;

    /// <param name="depth">Which of the location's biomes it is: each is darker than the one before.</param>
    [Recipe("mat/ground")]
    public static Material Ground(AssetStore assets, Season season, int depth = 0)
    {
        var colors = SeasonPalette.Of(season);
        var shade = depth * DepthShade;
        var material = MaterialRecipes.Terrain(
            assets, colors.Grass.Shade(shade), colors.Earth.Shade(shade), colors.Scree.Shade(shade), colors.Sand);
        // Halfway between a biome and the next.
        material.Set("_SeamColor0", colors.Grass.Shade(0.5f * DepthShade));
        // The seam colours ignore the depth and use -0.11 throughout, so two materials of one
        // season agree on them.
        material.Set("_SeamColor1", colors.Earth.Shade(0.5f * DepthShade));
        // Seasons that are not named here end up as bare stone without tufts. The two switches
        // below have defaults of their own, so a new season needs a look at all three.
        var (top, tufts) = season switch
        {
            Season.Thaw or Season.Noon => (GreenGrass, 1),
            Season.Fall => (DryGrass, 1),
            Season.Frost => (Snow, 0),
            _ => (Stone, 0),
        };
        material.Set("_Tufts", tufts);
        // Thaw has no case and takes the last one, together with any season not named.
        material.Set("_Tone", season switch
        {
            Season.Noon => new Vector4(0.3f, 0.08f, 0.02f, 0.1f),
            Season.Fall => new Vector4(0.16f, -0.06f, -0.03f, 0.11f),
            Season.Frost => new Vector4(0.07f, 0.045f, 0.015f, 0.035f),
            _ => new Vector4(0.24f, 0.07f, -0.08f, 0.11f),
        });
        material.Set("_Bloom", season switch
        {
            Season.Thaw => new Vector4(0.98f, 0.82f, 0.3f, 0.9f),
            Season.Noon => new Vector4(0.88f, 0.3f, 0.2f, 0.9f),
            Season.Fall => new Vector4(0.85f, 0.42f, 0.16f, 0.8f),
            _ => default,
        });
        material.Set(ShaderProperties.Splat0SurfTypeId, top);
        // Under snow the second layer counts as snow too; under everything else it is dry earth.
        material.Set(ShaderProperties.Splat1SurfTypeId, top == Snow ? Snow : Dry);
        material.Set(ShaderProperties.Splat2SurfTypeId, Stone);
        return material;
    }

    [Recipe("mat/meadow")]
    public static Material Meadow(AssetStore assets, Season season, int depth = 0)
    {
        // The shade must be worked out as in Ground, or the grass stands out from the soil it
        // grows on.
        var material = new Material("grass")
        {
            Color = SeasonPalette.Of(season).Grass.Shade(depth * DepthShade),
            Map = assets.Load<Texture>("tex/grass"),
            DoubleSided = true,
        };
        material.Set("_Sway", 0.12f);
        material.SetKeyword(ShaderProperties.BrkBendingByPlayerId, true);
        material.SetKeyword("_Cards", true);
        return material;
    }

    /// <summary>Four tufts, two by two. Red is their brightness, alpha their outline.</summary>
    [Recipe("tex/grass")]
    public static Texture Grass(int size = 128)
    {
        // The fixed seed gives the same tufts each time. The order of the draws below matters as
        // well: swap two and every later blade changes.
        var (texture, half, random) = (new Texture(size, size) { Mipmaps = true }, size / 2, new UniformRandom(4));
        // Clear pixels still get a middling red, because filtering and mipmaps blend them into the
        // blades' edges, which would turn dark with 0.
        for (var i = 0; i < size * size; i++)
            texture[i % size, i / size] = new Color(0.5f, 0, 0, 0);
        for (var blade = 0; blade < 4 * 6; blade++)
        {
            // The number of a blade holds its tuft and its place in it. Blade 13 of a 128 texture:
            // 13 % 2 gives left 64, 13 / 2 % 2 gives bottom 0, and 13 / 4 = 3 gives side 0.2, on a
            // scale from -1 to 1 in six steps.
            var (left, bottom, side) = (blade % 2 * half, blade / 2 % 2 * half, blade / 4 / 2.5f - 1);
            var (tall, lean, shade) = (random.Range(0.6f, 0.95f) - 0.2f * side * side, side * random.Range(0.2f, 0.3f),
                random.Range(0.3f, 0.8f));
            // Starting at 1 keeps the lowest row clear, and a height of at most 0.95 keeps the
            // blade inside its quarter.
            for (var y = 1; y < tall * half; y++)
            {
                var up = y / (tall * half);
                // Both follow the square of the height, so a blade bends more towards its tip and
                // narrows to nothing. The outermost tip reaches 0.5 + 0.14 + 0.3 = 0.94 of the
                // quarter, so it does not spill into the next tuft.
                var (middle, width) = ((0.5f + side * 0.14f + lean * up * up) * half, 0.055f * half * (1 - up * up));
                for (var x = (int)(middle - width); x <= middle + width; x++)
                    texture[left + x, bottom + y] = new Color(shade, 0, 0, 1);
            }
        }
        return texture;
    }
}
