using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Vertex = Murvel.Platform.Meshes.Vertex;

namespace Murvel.Client.Interface;

/// <summary>The materials and meshes that effects are made of, besides particles.</summary>
public static class EffectRecipes
{
    /// <summary>What a character wears under a material effect.</summary>
    /// <param name="color">Its alpha says how much of the body's colour it replaces.</param>
    /// <param name="glow">Along the outline and in the veins.</param>
    /// <param name="veins">Metres a second at which they wander upwards.</param>
    /// <param name="rise">Metres that it climbs from the feet while it fades in.</param>
    [Recipe("mat/coat")]
    public static Material Coat(Color color, Color glow = default, float veins = 0, float rise = 0, float opacity = 1)
    {
        var material = new Material("coat") { Blending = opacity < 1 ? Blending.Alpha : Blending.Opaque };
        material.Set("_CoatColor", color);
        material.Set("_GlowColor", glow);
        material.Set("_Veins", veins);
        material.Set("_Rise", rise);
        material.Set("_Opacity", opacity);
        if (rise > 0)
            material.Set(ShaderProperties.PosWSYId, 0);
        return material;
    }

    /// <summary>A skin of light: shields and bubbles.</summary>
    /// <param name="body">Its alpha where it faces the camera.</param>
    [Recipe("mat/shell")]
    public static Material Shell(Color color, float body = 0.15f, float bands = 0)
    {
        var material = new Material("shell") { Blending = Blending.Alpha, Color = color };
        material.Set("_Body", body);
        material.Set("_Bands", bands);
        return material;
    }

    /// <summary>A body in place of its own material.</summary>
    [Recipe("mat/hologram")]
    public static Material Hologram(Color color)
    {
        var material = new Material("hologram");
        material.Set("_LightColor", color);
        return material;
    }

    /// <summary>Shows a thing where something else hides it.</summary>
    /// <param name="depth">Metres that the other has to be in front, so that a body doesn't show through its own limbs.</param>
    [Recipe("mat/xray")]
    public static Material XRay(Color color, float depth = 0.9f)
    {
        var material = Shell(color, body: 0.55f);
        (material.OnlyWhereHidden, material.Queue) = (true, 60);
        material.Set("_DepthPull", depth);
        return material;
    }

    /// <summary>Goes with <c>mesh/square</c>.</summary>
    [Recipe("mat/portal")]
    public static Material Portal(Color color, Color? depth = null)
    {
        var material = new Material("portal") { Blending = Blending.Alpha, DoubleSided = true, Color = color };
        material.SetKeyword("_SeeThrough", true);
        material.Set("_Background_Color", depth ?? color.Shade(-0.8f));
        return material;
    }

    /// <summary>A square metre that lies on the ground, with a whole picture on it.</summary>
    [Recipe("mesh/square")]
    public static Mesh Square()
    {
        Vector2[] corners = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];
        return new Mesh(
            Array.ConvertAll(corners, static at => new Vertex(new Vector3(at.X - 0.5f, 0, at.Y - 0.5f), Vector3.UnitY, at, uint.MaxValue)),
            [0, 1, 2, 0, 2, 3]);
    }

    /// <summary>A white ball of a metre across, around the origin.</summary>
    [Recipe("mesh/orb")]
    public static Mesh Orb(int detail = 2) => Centered(Shape.Ball(0.5f, detail));

    /// <summary>A white plank or block of debris, around the origin.</summary>
    [Recipe("mesh/debris")]
    public static Mesh Debris(Vector3 size) => Centered(Shape.Box(size.X, size.Y, size.Z, bevel: 0.02f));

    /// <summary>A column of light, a metre across and high, that fades towards its top. Its layers make it soft at the sides, too.</summary>
    [Recipe("mesh/light_column")]
    public static Mesh LightColumn()
    {
        const int layers = 6;
        var column = Shape.Lathe(16, (0.5f, 0), (0.5f, 1));
        for (var layer = 1; layer < layers; layer++)
            column.Add(Shape.Lathe(16, (0.5f * layer / layers, 0), (0.5f * layer / layers, 1)));
        var mesh = column.ToMesh();
        var vertices = Array.ConvertAll(
            mesh.Vertices, static vertex => vertex with { Color = Color.White.WithAlpha((1 - vertex.Position.Y) * 1.2f / layers).Packed });
        return new Mesh(vertices, mesh.Indices);
    }

    private static Mesh Centered(Shape shape) => shape.Move(-shape.Bounds.Center).Paint(Color.White).ToMesh();
}
