using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Rendering;

/// <summary>The usual materials. Meshes carry colours of their own, which a material's colour tints.</summary>
public static class MaterialRecipes
{
    /// <summary>Lit by sun, sky and lamps.</summary>
    [Recipe("mat/lit")]
    public static Material Lit(Color? color = null, Texture? map = null, float shininess = 0)
    {
        var material = Tinted(new Material("lit"), color, map);
        material.SetKeyword("_NOISE_DISSOLVE", true);
        if (shininess > 0)
            material.Set("_Shininess", shininess);
        return material;
    }

    /// <summary>Lit, with a glow of its own on top.</summary>
    [Recipe("mat/emissive")]
    public static Material Emissive(Color color, Color glow)
    {
        var material = Lit(color);
        material.SetKeyword("_EMISSION", true);
        material.Set("_EmissionColor", glow);
        return material;
    }

    /// <summary>Any shader of <c>content/shaders</c>, by its own name or by one of <c>families.txt</c>.</summary>
    [Recipe("mat/shader")]
    public static Material OfShader(string name, Color? color = null, Texture? map = null, Blending blending = Blending.Opaque) =>
        Tinted(new Material(name) { Blending = blending }, color, map);

    /// <summary>Grass and flowers: low, and always in motion.</summary>
    [Recipe("mat/grass")]
    public static Material Grass(Color? color = null)
    {
        var material = Foliage(color, sway: 0.13f);
        material.SetKeyword("_BRK_BENDING_BY_PLAYER", true);
        material.SetKeyword("_SeeThrough", false);
        return material;
    }

    /// <summary>Trees and bushes, which move in the wind.</summary>
    /// <param name="sway">Metres of movement for a metre of height.</param>
    [Recipe("mat/foliage")]
    public static Material Foliage(Color? color = null, float sway = 0.02f)
    {
        var material = Lit(color);
        material.SetKeyword("_SeeThrough", true);
        material.Set("_Sway", sway);
        material.Set("_Rim", 0.03f);
        return material;
    }

    /// <summary>Shines by itself: fire, lamps, magic.</summary>
    /// <param name="fade">How much of it is there; 0 for what something else lets shine.</param>
    [Recipe("mat/glow")]
    public static Material Glow(Color? color = null, bool additive = false, Texture? map = null, float fade = 1)
    {
        var material = Tinted(new Material("unlit"), color, map);
        material.Set("_Fogless", 0.7f);
        if (fade < 1)
            material.Set("_Fade", fade);
        if (additive)
            material.Blending = Blending.Additive;
        return material;
    }

    /// <summary>Seen through, in its own colour whatever the light.</summary>
    [Recipe("mat/clear")]
    public static Material Clear(Color? color = null, Texture? map = null)
    {
        var material = Tinted(new Material("unlit"), color, map);
        material.Blending = Blending.Alpha;
        material.DoubleSided = true;
        return material;
    }

    /// <summary>Cells, icons and areas that lie side by side: all of a kind take one call. Code tints them by "_TintColor".</summary>
    [Recipe("mat/marker")]
    public static Material Marker(Color? color = null, Texture? map = null)
    {
        var material = Clear(map: map);
        material.IsUnordered = true;
        material.Set("_TintColor", color ?? Color.White);
        return material;
    }

    /// <summary>An area on the ground, whole on slopes too. Its mesh needs corners within the area for that.</summary>
    [Recipe("mat/ground_mark")]
    public static Material GroundMark(Color color)
    {
        var material = Marker(color);
        material.Shader = "ground_mark";
        return material;
    }

    /// <summary>Soft particles as bright as the day: smoke, dust, spray.</summary>
    [Recipe("mat/smoke")]
    public static Material Smoke()
    {
        var material = Clear(map: SoftDot());
        material.Set("_Daylight", 1);
        return material;
    }

    /// <summary>Ground of grass, earth, stone and sand, which its vertex colours mix.</summary>
    [Recipe("mat/terrain")]
    public static Material Terrain(
        AssetStore assets, Color? first = null, Color? second = null, Color? third = null, Color? fourth = null, float wet = 0)
    {
        // Drawn late: what stands on the ground hides much of it.
        var material = new Material("terrain") { Queue = 10, Map = assets.Load<Texture>("tex/ground") };
        material.Set("_Shininess", wet);
        var kinds = (Color?[])[first, second, third, fourth];
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] is { } color)
                material.Set($"_GroundColor{i}", color);
        }
        return material;
    }

    /// <param name="cover">What floats on it, by the red of a texture: bright is thick.</param>
    /// <param name="reach">Metres that the texture covers.</param>
    [Recipe("mat/water")]
    public static Material Water(Color? color = null, Texture? cover = null, float reach = 32)
    {
        // Drawn before all else that can be seen through: what lies or floats above it is never below it.
        var material = new Material("water") { Blending = Blending.Alpha, Queue = -1 };
        if (color is { } given)
            material.Color = given;
        if (cover is not null)
            material.Set("_BlendMask", cover);
        // Set in any case: meshes take their texture as it is, which would cover all waters.
        material.Set("_BaseMap_ST", cover is null ? Vector4.Zero : new Vector4(1 / reach, 1 / reach, 0, 0));
        return material;
    }

    /// <summary>A round spot without an edge, for particles and blob shadows.</summary>
    [Recipe("tex/soft_dot")]
    public static Texture SoftDot(int size = 64)
    {
        var texture = new Texture(size, size) { Mipmaps = true };
        for (var i = 0; i < size * size; i++)
        {
            var away = new Vector2(i % size + 0.5f, i / size + 0.5f) / size * 2 - Vector2.One;
            var cover = Math.Clamp(1 - away.Length(), 0, 1);
            texture[i % size, i / size] = Color.White.WithAlpha(cover * cover * (3 - 2 * cover));
        }
        return texture;
    }

    private static Material Tinted(Material material, Color? color, Texture? map)
    {
        if (color is { } tint)
            material.Color = tint;
        if (map is not null)
            material.Map = map;
        return material;
    }
}
