using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Meshes;

/// <summary>What can be had of a figure: <c>mesh/figure(figure(animals/hen, height=0.5))</c>.</summary>
public static class FigureRecipes
{
    private const int PortraitSize = 256;
    private const int IconSize = 128;

    /// <param name="height">In metres, up to the top of the head.</param>
    [Recipe("figure")]
    public static Figure Build(FigureSheet sheet, int stage = 1, float height = 1) => new FigureBuilder(sheet, stage).Build(height);

    [Recipe("mesh/figure")]
    public static Mesh MeshOf(Figure figure) => figure.Mesh;

    /// <summary>A part of a sheet as a thing that doesn't move, such as a building. The sheet's units are decimetres.</summary>
    [Recipe("mesh/prop")]
    public static Mesh Prop(FigureSheet sheet, string part, int stage = 0)
    {
        // Ids end in their tier: "primary_wood_2" is the part "primary_wood" in its second stage.
        if (stage == 0)
            (part, stage) = part is [.. var name, '_', >= '1' and <= '9' and var digit] ? (name, digit - '0') : (part, 1);
        return new FigureBuilder(sheet, stage).BuildPart(part).Scale(0.1f).Speckle(stage, 0.035f).ToMesh();
    }

    [Recipe("picture/prop")]
    public static Sprite PropPicture(FigureSheet sheet, string part, int stage = 0, int size = IconSize) =>
        new MeshPicture(() => Prop(sheet, part, stage)) { Pitch = 26 }.ToSprite(size);

    [Recipe("rig/figure")]
    public static Rig RigOf(Figure figure) => figure.Rig;

    /// <summary>Shows the figure's mesh as its rare variant.</summary>
    [Recipe("mat/shiny")]
    public static Material Shiny(Figure figure)
    {
        var material = MaterialRecipes.Lit();
        material.Set("_HueShift", float.DegreesToRadians(figure.ShinyHue));
        material.Set("_Rim", 0.5f);
        return material;
    }

    /// <summary>The whole figure.</summary>
    [Recipe("picture/figure")]
    public static Sprite Portrait(Figure figure, bool shiny = false, int size = PortraitSize) =>
        new MeshPicture(figure.Mesh) { Yaw = 34, Pitch = 14, HueShift = shiny ? figure.ShinyHue : 0 }.ToSprite(size);

    /// <summary>The head and what is near it, for round frames and small cells.</summary>
    [Recipe("picture/face")]
    public static Sprite Face(Figure figure, bool shiny = false, int size = IconSize)
    {
        var focus = (figure.Head + Vector3.UnitY * figure.HeadRadius * 0.3f, figure.HeadRadius * 1.7f);
        return new MeshPicture(figure.Mesh) { Yaw = 20, Pitch = 8, Focus = focus, HueShift = shiny ? figure.ShinyHue : 0 }.ToSprite(size);
    }
}
