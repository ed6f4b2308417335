/*
 * Builds the meshes of what people made: exits, bridges, lights, mills, towers and altars. Small
 * helpers such as Lamp, GlowRing, Dais, Deck and Chevrons return parts that several looks place
 * again, so a change to one shows in all of them. Where one method serves several look names, it
 * reads the id to choose sizes and colours. Things that float are modelled around a waterline at 0
 * and moved to WaterLevel as the last step.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <content>What people have built in the valleys: ways out, bridges, lights and altars. Exits are passed along x, outwards to
/// -x.</content>
internal sealed partial class NatureKit
{
    /// <summary>
    /// The colour of flames and lit windows alike, in the hut of the fixtures too.
    /// </summary>
    private static readonly Color Lamplight = Hex("#ffd078");
    private static readonly Color SpiritGlow = Hex("#b090ff");

    /// <summary>
    /// Stands on its origin and is 0.5 tall with its roof; those who hang it have to subtract that.
    /// The light is set before the roof is added, so the iron stays dark.
    /// </summary>
    private static Shape Lamp() => Block(0.24f, 0.3f, 0.24f, Lamplight).Shining()
        .Add(Shape.Cone(4, 0.28f, 0.2f).Move(0, 0.3f, 0).Add(Shape.Box(0.3f, 0.05f, 0.3f).Move(0, -0.04f, 0)).Paint(Palette.DarkIron));

    /// <summary>Lower than the marks of blows, which lie 14 cm above the ground.</summary>
    private static Shape Dais(float radius, Color color) =>
        Shape.Lathe(8, (radius, -0.1f), (radius, 0.05f), (radius * 0.76f, 0.05f), (radius * 0.76f, 0.1f)).Paint(color).Speckle(1, 0.05f);

    /// <summary>
    /// The radius is that of the outer edge. The ring is 0.12 wide, so the radius has to be larger
    /// than that.
    /// </summary>
    private static Shape GlowRing(float radius, float height, Color color) =>
        Shape.Band(16, (radius, height), (radius, height + 0.02f), (radius - 0.12f, height + 0.02f)).Paint(color).Shining();

    /// <summary>
    /// The lamp's tip, at 1.42 + 0.5, touches the underside of the arm at 1.92.
    /// </summary>
    [NatureLook("prop_lantern")]
    private Shape Lantern() =>
        Block(0.14f, 2.1f, 0.14f, Palette.DarkWood).Add(Block(0.08f, 0.1f, 0.65f, Palette.DarkWood).Move(0, 1.92f, 0.22f))
        .Add(Lamp().Move(0, 1.42f, 0.44f), Boulder(0.5f));

    /// <summary>Its lanterns hang as the wire of its template sags.</summary>
    [NatureLook("cover_lantern_line")]
    private Shape LanternLine() => Many(2, i => Rod(At(i * 8.1f - 4.05f, 0, 0), At(i * 8.1f - 4.05f, 3.1f, 0), 0.07f, Palette.DarkWood)
            .Add(Pebble(0.3f, Palette.Stone).Move(i * 8.1f - 4.05f, 0, 0.1f)))
        .Add(Many(5, i => Lamp().Move(i * 1.35f - 2.7f, 2.51f - 10 * (MathF.Cosh(0.405f) - MathF.Cosh(i * 0.135f - 0.27f)), 0)));

    [NatureLook("cover_bunting")]
    private Shape Bunting()
    {
        // Fifteen flags take these in turn, so each colour appears three times.
        var colors = (Color[])[CompanyRed, Palette.Gold, Hex("#3c78b8"), Canvas, Hex("#5ca04c")];
        return Many(2, i => Rod(At(i * 8 - 4, 0, 0), At(i * 8 - 4, 3.2f, 0), 0.07f, Palette.DarkWood))
            .Add(Many(16, i => Rod(Line(i / 2f - 4), Line(i / 2f - 3.5f), 0.02f, Palette.Rope, 3)))
            .Add(Many(15, i => Shape.Extrude([new(-0.18f, 0), new(0.18f, 0), new(0, -0.44f)], 0.03f).Paint(colors[i % colors.Length])
                .Move(Line(i / 2f - 3.5f))));

        // A hanging rope follows a hyperbolic cosine. At x = 4 or -4 the difference is 0 and the
        // rope meets the posts at 3.1; in the middle it has sunk to about 2.29. Rope and flags
        // both ask here, which keeps the flags on the rope.
        static Vector3 Line(float x) => At(x, 3.1f - 10 * (MathF.Cosh(0.4f) - MathF.Cosh(x / 10)), 0);
    }

    /// <summary>
    /// The pale band is picked by height above the buoy's own waterline, so the move to WaterLevel
    /// has to stay last.
    /// </summary>
    [NatureLook("cover_buoy")]
    private Shape Buoy() => Shape.Lathe(9, (0, -0.5f), (0.5f, -0.25f), (0.62f, 0.1f), (0.4f, 0.35f), (0.22f, 1.1f), (0, 1.1f))
        .Paint(CompanyRed).Paint(Canvas, (center, _) => center.Y is > 0.3f and < 0.75f).Add(Lamp().Move(0, 1.12f, 0)).Move(0, WaterLevel, 0);

    /// <summary>
    /// The logs lean inwards, from 0.42 away on the ground to 0.04 at the top. The flame is painted
    /// whole first and its lower part yellow afterwards; the other way round the yellow would be
    /// lost.
    /// </summary>
    [NatureLook("fixture_campfire")]
    private Shape Campfire() => Circle(8, _ => Pebble(0.34f, Palette.Stone).Move(0, 0, 0.55f)).Add(Patch(0.5f, Hex("#403434")))
        .Add(Circle(4, _ => Rod(At(0, 0.05f, 0.42f), At(0, 0.36f, 0.04f), 0.06f, Palette.Bark)))
        .Add(Shape.Lathe(5, (0.14f, 0.1f), (0.24f, 0.32f), (0, 0.85f)).Paint(Palette.Ember)
            .Paint(Hex("#ffd860"), (center, _) => center.Y < 0.3f).Shining());

    /// <summary>
    /// Each board is moved to the face of the post before it is turned, so the turn swings it
    /// around the post. They end up at 90 and 240 degrees.
    /// </summary>
    [NatureLook("prop_signpost")]
    private Shape Signpost() => Block(0.14f, 1.9f, 0.14f, Palette.DarkWood).Add(Many(2, i =>
        Shape.Extrude([new(-0.4f, 0), new(-0.4f, 0.28f), new(0.45f, 0.28f), new(0.65f, 0.14f), new(0.45f, 0)], 0.06f)
            .Paint(i == 0 ? Palette.PaleWood : Palette.Wood)
            .Move(0, 1.5f - i * 0.38f, 0.1f).Turn(0, 90 + i * 150, 0))).Add(Tuft());

    /// <summary>
    /// The crossbar is set 0.08 forward, so that it passes in front of the pole instead of through
    /// its middle.
    /// </summary>
    [NatureLook("prop_banner")]
    private Shape Banner() =>
        Rod(Vector3.Zero, At(0, 3.3f, 0), 0.06f, Palette.DarkWood).Add(Rod(At(-0.55f, 3, 0.08f), At(0.55f, 3, 0.08f), 0.04f, Brass))
        .Add(Shape.Ball(0.11f, 0).Paint(Brass).Move(0, 3.35f, 0), Boulder(0.6f));

    /// <summary>
    /// The profile steps outwards twice at one height, from 1.1 to 1.18 and from 0.7 to 0.78, which
    /// gives the overhanging layers.
    /// </summary>
    [NatureLook("prop_haystack")]
    private Shape Haystack() => Shape.Lathe(9, (1.15f, 0), (1.28f, 0.5f), (1.1f, 1.1f), (1.18f, 1.1f), (0.7f, 1.75f), (0.78f, 1.75f),
        (0, 2.3f)).Roughen(seed, 0.06f)
        .Paint(Palette.Straw).Speckle(seed, 0.08f).Ground().Add(Rod(At(0, 2, 0), At(0.05f, 2.8f, 0), 0.05f, Palette.DarkWood));

    /// <summary>
    /// The limit of 1.05 lies just above the ledge at 1, so the stone colour covers the foot and
    /// its ledge but not the plaster. The sails are a look of their own because they turn.
    /// </summary>
    [NatureLook("prop_windmill")]
    private Shape Windmill() => Shape.Lathe(8, (2.6f, -0.1f), (2.45f, 1), (2.3f, 1), (1.6f, 4.6f)).Paint(Palette.Plaster)
        .Paint(Palette.Stone, (center, _) => center.Y < 1.05f).Speckle(seed)
        .Add(Shape.Lathe(8, (2, 4.5f), (1.4f, 5.6f), (0, 6.5f)).Paint(Hex("#b05440")).Speckle(seed),
            Block(1, 1.8f, 0.3f, Palette.DarkWood, 0.1f).Move(0, 0, 2.3f))
        .Add(Circle(4, _ => Block(0.45f, 0.6f, 0.2f, Lamplight).Shining().Move(0, 2.5f, 1.8f)));

    /// <summary>They turn about y.</summary>
    [NatureLook("prop_windmill_sails")]
    private Shape WindmillSails() => Circle(4, _ => Block(0.14f, 0.12f, 3.3f, Palette.DarkWood).Move(0, 0, 1.6f)
            .Add(Block(0.85f, 0.05f, 2.4f, Canvas.Shade(Any(-0.04f, 0))).Move(0.48f, 0, 2)))
        .Add(Shape.Cylinder(6, 0.25f, 1.2f).Paint(Palette.DarkWood).Move(0, -0.9f, 0));

    [NatureLook("prop_lighthouse")]
    private Shape LighthouseRock() => Cliff(3.4f, 1, 2, 9, 0.2f);

    /// <summary>
    /// Stripes are separate rings: each begins with the radius and height at which the one below
    /// ended, so the wall has no steps. Five of 1.1 from a foot at 1 end at 6.5, where the gallery
    /// sits; the lamp room runs from 6.7 to 7.8, where the roof begins. Add a ring and everything
    /// above must move.
    /// </summary>
    [NatureLook("prop_lighthouse_tower")]
    private Shape Lighthouse() =>
        Many(5, i => Shape.Lathe(10, (2.1f - i * 0.16f, 1 + i * 1.1f), (1.94f - i * 0.16f, 2.1f + i * 1.1f))
            .Paint(i % 2 == 0 ? Canvas : CompanyRed)).Speckle(seed, 0.02f)
        .Add(Shape.Cylinder(10, 1.8f, 0.22f).Paint(Palette.DarkIron).Move(0, 6.5f, 0),
            Shape.Cylinder(8, 0.95f, 1.1f).Paint(Lamplight).Shining().Move(0, 6.7f, 0))
        .Add(Shape.Cone(10, 1.45f, 1).Paint(CompanyRed).Move(0, 7.8f, 0),
            Circle(3, _ => Block(0.8f, 1.4f, 0.3f, Palette.DarkWood, 0.1f).Move(0, 1, 1.9f)));

    /// <summary>
    /// The dome is painted before it joins the walls, so snow falls on it alone, and only where it
    /// slopes by less than about 32 degrees.
    /// </summary>
    [NatureLook("prop_observatory")]
    private Shape Observatory() => Shape.Lathe(12, (4.9f, -0.1f), (4.7f, 0.6f), (4, 0.6f), (4, 3), (4.25f, 3), (4.25f, 3.3f)).Paint(Canvas)
        .Paint(_colors.Stone, (center, _) => center.Y < 0.65f).Speckle(seed, 0.04f)
        .Add(Shape.Lathe(12, (3.9f, 3.3f), (3.6f, 4.7f), (2.6f, 5.9f), (1.2f, 6.5f), (0, 6.6f)).Paint(Hex("#58a8a0"))
            .Paint(Snow, (_, normal) => normal.Y > 0.85f).Speckle(seed))
        .Add(Shape.Lathe(8, (0.5f, 0), (0.55f, 4.4f), (0.8f, 4.5f), (0.8f, 5.6f)).Paint(Brass).Turn(-52, 30, 0).Move(0, 3.6f, 0))
        .Add(Circle(6, _ => Block(0.7f, 1.1f, 0.2f, Lamplight).Shining().Move(0, 1.3f, 3.82f)));

    /// <summary>Along x, with its top at that height.</summary>
    private Shape Deck(float length, float width, float top)
    {
        // A deck of 7 has 14 planks and 4 posts on each side. The length must be at least 2.2:
        // anything shorter gives a single post, and the spacing below divides by posts - 1.
        var (planks, posts) = ((int)(length / 0.5f), (int)(length / 2.2f) + 1);
        // Planks are lowered by their thickness, so one walks at the given top. The posts start 2
        // below it and are 2.9 long, which leaves 0.9 above the deck to carry the rope at 0.7.
        return Many(planks, i => Block(0.47f, 0.12f, width * Any(0.96f, 1.02f), Palette.Wood.Shade(Any(-0.12f, 0.08f)))
            .Move((i + 0.5f) * 0.5f - length / 2, top - 0.12f, 0))
            .Add(Many(2, side => Many(posts,
                i => Shape.Cylinder(6, 0.13f, 2.9f).Paint(Palette.DarkWood).Move((i / (posts - 1f) - 0.5f) * (length - 0.6f), top - 2, 0))
                .Add(Rod(At(0.3f - length / 2, top + 0.7f, 0), At(length / 2 - 0.3f, top + 0.7f, 0), 0.05f, Palette.Rope))
                    .Move(0, 0, (side - 0.5f) * (width - 0.2f))));
    }

    /// <summary>
    /// The same deck in two sizes; its top at 0.1 is also that of the jetty.
    /// </summary>
    [NatureLook("bridge_planks", "bridge_footbridge")]
    private Shape Bridge() => id == "bridge_planks" ? Deck(13, 4, 0.1f) : Deck(7, 3, 0.1f);

    /// <summary>
    /// The deck is shifted outwards and ends at x = -4.5. The boat is 0.75 wide to either side of
    /// -5.4, so it lies 0.15 off that end.
    /// </summary>
    [NatureLook("exit_jetty")]
    private Shape Jetty() => Deck(6, 3.4f, 0.1f).Move(-1.5f, 0, 0).Add(Lantern().Turn(0, 180, 0).Move(1, 0, 1.9f))
        .Add(Shape.Loft(6, Vector3.UnitZ, (At(0, 0.2f, -1.4f), 0.5f, 0.35f), (At(0, 0.1f, 0), 0.75f, 0.5f),
            (At(0, 0.35f, 1.7f), 0.05f, 0.1f))
            .Paint(Hull).Paint(Palette.PaleWood, (_, normal) => normal.Y > 0.7f).Move(-5.4f, WaterLevel, 0));

    /// <summary>
    /// The posts stand apart along z because one walks through along x, and the lamps hang on the
    /// inner side, towards +x.
    /// </summary>
    [NatureLook("exit_arch")]
    private Shape Arch() => Many(2,
        i => Block(0.36f, 3.3f, 0.36f, Palette.DarkWood, 0.05f).Add(Boulder(1), Lamp().Move(0.4f, 2.2f, 0)).Move(0, 0, i * 4.8f - 2.4f))
        .Add(Block(0.3f, 0.3f, 5.8f, Palette.Wood, 0.05f).Move(0, 3.1f, 0), Chevrons(Lamplight));

    /// <summary>Point the way out, on the ground.</summary>
    private Shape Chevrons(Color color) =>
        Many(3, i => Shape.Extrude([new(-0.9f, 0), new(0, 0.6f), new(0.9f, 0), new(0.9f, -0.3f), new(0, 0.3f), new(-0.9f, -0.3f)], 0.04f)
        .Turn(90, -90, 0).Paint(color.Shade(-0.1f * i)).Move(i * 0.85f, 0.05f, 0)).Shining();

    [NatureLook("exit_spirit_hub", "exit_spirit_entrance", "exit_spirit_depths", "fixture_spirit_door")]
    private Shape SpiritGate()
    {
        // The first value is the radius of the arch and also sets the length of its stones. Names
        // without a case share the size and colour of the last one.
        var (half, glow) = id switch
        {
            "fixture_spirit_door" => (3.1f, SpiritGlow),
            "exit_spirit_entrance" => (2.2f, Hex("#78e0c0")),
            "exit_spirit_depths" => (2.2f, Hex("#f078b8")),
            _ => (2.2f, SpiritGlow),
        };
        // Nine stones, turned from -90 to 90 degrees, make a half circle that is then raised by
        // 0.4. At 22.5 degrees they are about 0.39 radii apart and 0.42 long, so they overlap a
        // little and leave no gaps. The arrows on the ground are for ways out; the door gets an
        // empty shape instead.
        return Many(9, i => Block(0.9f, 0.7f, half * 0.42f, Hex("#7068a0").Shade(i % 2 * 0.1f), 0.1f)
            .Add(Block(0.94f, 0.2f, 0.2f, glow).Shining().Move(0, 0.25f, 0))
            .Move(0, half, 0).Turn(i * 22.5f - 90, 0, 0).Move(0, 0.4f, 0))
                .Add(id.StartsWith("exit", StringComparison.Ordinal) ? Chevrons(glow) : new Shape());
    }

    [NatureLook("fixture_arena_altar", "fixture_spirit_hub_altar", "fixture_spirit_altar")]
    private Shape Altar()
    {
        // The arena has warm stone and an orange glow, the spirits' altars violet ones. Of these,
        // only "fixture_spirit_altar" is small.
        var (radius, stone, glow) = id == "fixture_arena_altar"
            ? (2, Hex("#c0b49c"), Hex("#ffa040"))
            : (id == "fixture_spirit_altar" ? 1.5f : 2, Hex("#8078b0"), SpiritGlow);
        // The glow lies on the upper step of the dais, whose edge is at 0.76 of the radius, so its
        // factor of 0.62 must stay below that. The crystal starts at 1.35 and floats 0.15 above
        // the pedestal.
        return Dais(radius, stone).Add(GlowRing(radius * 0.62f, 0.1f, glow),
            Shape.Lathe(6, (0.55f, 0.08f), (0.32f, 0.45f), (0.3f, 0.95f), (0.6f, 1.2f)).Paint(stone.Shade(-0.12f)))
            .Add(Shape.Lathe(4, (0, 1.35f), (0.34f, 1.8f), (0, 2.35f)).Paint(glow).Speckle(seed, 0.2f).Shining());
    }

    /// <summary>
    /// Five blocks of 0.4 cover each side of 2 exactly. With an odd number both ends are gold, so
    /// the corners match.
    /// </summary>
    [NatureLook("fixture_safe_slot")]
    private Shape SafeSlot() => Block(2, 0.06f, 2, Palette.DarkIron).Add(
        Circle(4, _ => Many(5, i => Block(0.4f, 0.08f, 0.2f, i % 2 == 0 ? Palette.Gold : Hex("#383840")).Move(i * 0.4f - 0.8f, 0, 1.05f))));

    /// <summary>
    /// The posts stand at z = 0.6, behind the middle, which leaves the front open. Rope and glow
    /// end at 0.1, the top of the platform.
    /// </summary>
    [NatureLook("fixture_mine_lift")]
    private Shape MineLift() =>
        Block(2, 0.1f, 2, Palette.Wood).Add(Many(2, i => Block(0.2f, 2.7f, 0.2f, Palette.DarkWood).Move(i * 2 - 1, 0, 0.6f)))
        .Add(Block(2.5f, 0.22f, 0.26f, Palette.DarkWood).Move(0, 2.6f, 0.6f), Cog(0.36f, CompanyRed).Turn(90, 0, 0).Move(0, 2.7f, 0.3f),
            Lamp().Move(0.7f, 2.05f, 0.6f))
        .Add(Rod(At(0.3f, 2.6f, 0.4f), At(0.3f, 0.1f, 0.4f), 0.025f, Palette.Rope, 3), GlowRing(0.8f, 0.1f, Hex("#70d8f8")));
}
