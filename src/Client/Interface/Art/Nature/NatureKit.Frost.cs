/*
 * Builds the meshes of the frozen valleys, one method for each look named in its attribute. They
 * share the class's helpers, colours and random draws with its other methods, so two calls may
 * differ in the sizes that come from Any. Dial alone also asks for the season, to pick its
 * colours.
 */
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <content>What stands in the last valleys: the stopped sea, Odo's camp, and the place where the pins were tied.</content>
internal sealed partial class NatureKit
{
    /// <summary>It breaks towards z.</summary>
    [NatureLook("cover_frozen_wave")]
    private Shape FrozenWave() => Many(5, i =>
    {
        // The middle crest is about 1.9 tall and the outermost ones about 1, each varied by up to
        // 15 percent.
        var tall = Any(0.85f, 1.15f) * (1.9f - 0.45f * Math.Abs(i - 2));
        // The tube narrows as it climbs, and its last two points sink again towards z, which makes
        // the curl. Colours are chosen before the move to the water level, so heights count from
        // the wave's own foot; Math.Max is needed because that foot reaches below 0.
        return Shape.Tube(5, (At(0, -0.3f, -1.2f), 0.95f), (At(0, 0.5f * tall, -0.5f), 0.75f), (At(0, tall, 0.1f), 0.48f),
                (At(0, 0.95f * tall, 0.7f), 0.28f), (At(0, 0.65f * tall, 0.95f), 0.04f))
            .Paint((center, _, _) => center.Y > 0.85f * tall ? Snow : Color.Lerp(Hex("#4890c8"), Ice, Math.Max(0, center.Y / tall)))
            .Move(i * 0.95f - 1.9f, WaterLevel, Any(-0.15f, 0.15f));
    });

    /// <summary>
    /// Cones are turned upside down to hang from the beam at 2.3. Number 2 is the long one, at 2 *
    /// 0.34 - 0.82 = -0.14, and the red ring is placed around it by that same number.
    /// </summary>
    [NatureLook("prop_icicles")]
    private Shape Icicles() => Many(2, i => Block(0.16f, 2.4f, 0.16f, Palette.DarkWood).Add(Boulder(0.5f)).Move(i * 2.2f - 1.1f, 0, 0))
        .Add(Block(2.7f, 0.14f, 0.2f, Palette.Wood).Move(0, 2.3f, 0), Block(2.76f, 0.12f, 0.3f, Snow, 0.05f).Move(0, 2.44f, 0))
        .Add(Many(6, i => Shape.Cone(5, i == 2 ? 0.2f : 0.12f, i == 2 ? 1.9f : Any(0.5f, 1)).Turn(180, 0, 0).Paint(Ice)
            .Move(i * 0.34f - 0.82f, 2.3f, 0)))
        .Add(Shape.Cylinder(6, 0.22f, 0.14f).Paint(CompanyRed).Move(-0.14f, 1.9f, 0));

    /// <summary>
    /// Turning by 205 degrees instead of 180 makes the clothes hang from the line and swing out by
    /// 25, as if they had frozen in the wind.
    /// </summary>
    [NatureLook("prop_washing")]
    private Shape Washing() => Many(2, i => Rod(At(i * 3 - 1.5f, 0, 0), At(i * 3.2f - 1.6f, 2, 0), 0.06f, Palette.DarkWood))
        .Add(Rod(At(-1.6f, 1.9f, 0), At(1.6f, 1.9f, 0), 0.025f, Palette.Rope, 3))
        .Add(Many(4, i => Block(0.55f, i % 2 == 0 ? 0.9f : 0.6f, 0.04f, Hex(i switch { 0 => "#f0c048", 1 => "#d85848", 2 => "#3c78b8", _ => "#f3e7cb" }))
            .Turn(205, 0, 0).Move(i * 0.7f - 1.05f, 1.9f, 0)));

    /// <summary>
    /// The tube ends at 0.9 + 0.6 = 1.5, the second of seven marks, so it reads low. Bulb and tube
    /// are joined first and then painted and lit as one.
    /// </summary>
    [NatureLook("prop_thermometer")]
    private Shape Thermometer() => Block(1.1f, 0.4f, 0.8f, Palette.DarkIron, 0.08f)
        .Add(Block(0.8f, 3, 0.3f, Canvas, 0.1f).Move(0, 0.3f, 0), Block(0.9f, 0.14f, 0.42f, Snow, 0.05f).Move(0, 3.3f, 0))
        .Add(Many(7, i => Block(i % 2 == 0 ? 0.6f : 0.36f, 0.06f, 0.34f, Palette.DarkIron).Move(0, 1.2f + i * 0.3f, 0)))
        .Add(Shape.Ball(0.32f).Move(0, 0.75f, 0).Add(Shape.Cylinder(6, 0.2f, 0.6f).Move(0, 0.9f, 0)).Paint(Hex("#48b0e8")).Shining());

    /// <summary>A compass rose that is let into the ground.</summary>
    [NatureLook("cover_dial")]
    private Shape Dial()
    {
        var (dark, light) = season == Season.Frost ? (Hex("#48648c"), Hex("#e4f4fc")) : (Hex("#8c6c50"), Hex("#ecdcb4"));
        // The long ticks, every fourth of 48, reach from 8.2 to 9.3 and so fill the space between
        // the two outer rings. Each of the eight points has a dark and a light half, to look
        // folded. The long points lie at 0.1 and the short ones at 0.06, so their surfaces do not
        // flicker where they cross.
        return Inlay(9.6f, 0.3f, dark).Add(Inlay(8.2f, 0.12f, dark), Inlay(3, 0.2f, dark))
            .Add(Circle(48, i => Block(i % 4 == 0 ? 0.24f : 0.1f, 0.04f, i % 4 == 0 ? 1.1f : 0.5f, dark).Move(0, 0, 8.75f)))
            .Add(Circle(8, i => Many(2, side => Shape.Extrude([new(0, 0), new(side * 2 - 1, 1.9f), new(0, i % 2 == 0 ? 7.6f : 5)], 0.02f)
                .Turn(90, 0, 0).Paint(side == 0 ? dark : light).Move(0, i % 2 == 0 ? 0.1f : 0.06f, 0))))
            .LitFromAbove();

        static Shape Inlay(float radius, float width, Color color) =>
            Shape.Band(48, (radius, 0), (radius, 0.04f), (radius - width, 0.04f)).Paint(color);
    }
}
