/*
 * Models camp furniture from boxes, lathed profiles and extruded outlines, with most measures
 * given as shares of one size, so that a thing keeps its proportions when enlarged. Pieces are
 * usually turned about their own origin first and moved afterwards; a further turn then carries
 * them around the middle. A seed makes the random details repeatable. The chest and its lid are
 * separate meshes whose measures have to agree.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>What stands about in a camp. Sizes are in metres.</summary>
public static class Furnishings
{
    /// <summary>
    /// A plain box, smaller by one board, within a frame of planks on its four upright sides.
    /// </summary>
    [Recipe("mesh/crate")]
    public static Mesh Crate(int seed = 0, float size = 0.9f)
    {
        var board = size * 0.12f;
        var inner = size - board;
        var crate = Shape.Box(inner, inner, inner).Move(0, board / 2, 0).Paint(Palette.Wood);
        var frame = new Shape();
        foreach (var turn in (int[])[0, 90, 180, 270])
        {
            // Each side brings only its left upright, since the next side's closes the right
            // corner. The diagonal is set back by 0.012 of the size, so that it doesn't share a
            // plane with the planks it crosses.
            var side = new Shape().Add(
                Plank(size, board).Move(0, board / 2, 0),
                Plank(size, board).Move(0, size - board / 2, 0),
                Plank(size, board).Turn(0, 0, 90).Move(-size / 2 + board / 2, size / 2, 0),
                Plank(size * 1.22f, board * 0.9f).Turn(0, 0, 45).Move(0, size / 2, 0.012f * size));
            // Planks are 0.7 boards thick, so moving them in by 0.35 puts their outer faces
            // exactly at half the size.
            frame.Add(side.Move(0, 0, -size / 2 + board * 0.35f).Turn(0, turn, 0));
        }
        return crate.Speckle(seed).Add(frame.Paint(Palette.DarkWood.Shade(0.12f)).Speckle(seed + 1, 0.09f)).Ground(0.2f).ToMesh();

        // Centred in height as well, so that turning a plank spins it about its middle.
        static Shape Plank(float length, float width) => Shape.Box(length, width, width * 0.7f).Move(0, -width / 2, 0);
    }

    [Recipe("mesh/barrel")]
    public static Mesh Barrel(int seed = 0, float height = 1)
    {
        var (rim, belly) = (height * 0.3f, height * 0.38f);
        // The last two points step inwards and down, leaving a raised rim around the top. The pale
        // wood comes after the speckles, so faces that look up stay even.
        var barrel = Shape.Lathe(12, (rim, 0), (belly * 0.96f, height * 0.28f), (belly, height * 0.5f), (belly * 0.96f, height * 0.72f),
            (rim, height), (rim * 0.86f, height), (rim * 0.86f, height * 0.94f))
            .Paint(Palette.Wood).Speckle(seed, 0.1f).Paint(Palette.PaleWood, (_, normal) => normal.Y > 0.9f);
        // Each hoop has a height and a share of the belly's radius that follows the barrel's
        // curve, and 1.035 lifts it off the wood: at 0.3 of a height of 1 it has 0.387 where the
        // barrel has about 0.366.
        foreach (var (at, radius) in ((float, float)[])[(0.1f, 0.84f), (0.3f, 0.985f), (0.66f, 0.985f), (0.86f, 0.84f)])
            barrel.Add(Shape.Cylinder(12, belly * radius * 1.035f, height * 0.055f).Move(0, height * at, 0).Paint(Palette.DarkIron));
        return barrel.Ground(0.2f).ToMesh();
    }

    /// <summary>
    /// The lower part of a chest, its lock towards z. <c>mesh/chest_lid</c> of the same width goes to (0, 0.45, -0.31) times that width.
    /// </summary>
    [Recipe("mesh/chest")]
    public static Mesh Chest(float width = 1, Color? wood = null, Color? metal = null)
    {
        // The lid's place, 0.45 up and 0.31 back, is tall and half of deep. Deep and edge are
        // worked out again in ChestLid, so change them in both.
        var (tall, deep, edge) = (width * 0.45f, width * 0.62f, width * 0.06f);
        var (boards, fittings) = (wood ?? Palette.Wood, metal ?? Palette.Gold);
        // The second paint darkens the inside. At width 1 it takes faces centred within 0.458 in x
        // and 0.268 in z: the inner walls at 0.44 and 0.25 are in, the outer ones and the rims are
        // not, and the underside is left out by its normal.
        var chest = OpenBox(width, tall, deep, edge).Paint(boards)
            .Paint(boards.Shade(-0.45f),
                (center, normal) => normal.Y > -0.5f && MathF.Abs(center.X) < width / 2 - edge * 0.7f && MathF.Abs(center.Z) < deep / 2 - edge * 0.7f)
            .Speckle(3, 0.05f);
        foreach (var x in (float[])[-1, 1])
            chest.Add(Shape.Box(edge * 1.3f, tall, deep + edge * 0.5f, edge * 0.2f).Move(x * width * 0.47f, 0, 0).Paint(fittings.Shade(-0.1f)));
        chest.Add(Shape.Box(width * 1.02f, edge, deep + edge * 0.4f, edge * 0.2f).Paint(Palette.DarkWood));
        return chest.Add(Shape.Box(edge * 2.6f, edge * 2.4f, edge, edge * 0.25f).Move(0, tall - edge * 2.5f, -deep / 2 - edge * 0.3f).Paint(fittings))
            .Ground(0.2f).Turn(0, 180, 0).ToMesh();
    }

    /// <summary>Its origin is the hinge: turning it about x by negative degrees opens it.</summary>
    [Recipe("mesh/chest_lid")]
    public static Mesh ChestLid(float width = 1, Color? wood = null, Color? metal = null)
    {
        // Must match the chest's.
        var (deep, edge) = (width * 0.62f, width * 0.06f);
        var (boards, fittings) = (wood ?? Palette.Wood, metal ?? Palette.Gold);
        var lid = Vault(width, deep).Paint(boards.Shade(0.06f)).Speckle(5, 0.05f);
        // The fittings are the same arch made slightly deeper, which also makes it higher, so they
        // lie over the boards.
        foreach (var x in (float[])[-1, 1])
            lid.Add(Vault(edge * 1.3f, deep + edge * 0.6f).Move(x * width * 0.47f, 0, 0).Paint(fittings.Shade(-0.1f)));
        // Hangs 0.8 edges below the hinge's height and slightly in front of the chest's lock, so
        // that the two overlap when the lid is shut.
        lid.Add(Shape.Box(edge * 2, edge * 2.6f, edge, edge * 0.25f).Move(0, -edge * 0.8f, -deep / 2 - edge * 0.4f).Paint(fittings));
        // The lid is built around its middle. Moving it by half its depth puts its back edge on
        // the origin, and the turn then makes it reach from there towards z.
        return lid.Move(0, 0, -deep / 2).Turn(0, 180, 0).ToMesh();

        static Shape Vault(float wide, float deep)
        {
            // Clockwise from the back or front foot over the top, at 0.42 of the depth. It is
            // extruded along z and then turned, so that its length runs along x.
            Vector2[] arch = [new(-deep / 2, 0), new(-deep / 2, deep * 0.14f), new(-deep * 0.32f, deep * 0.34f), new(0, deep * 0.42f),
                new(deep * 0.32f, deep * 0.34f), new(deep / 2, deep * 0.14f), new(deep / 2, 0)];
            return Shape.Extrude(arch, wide).Turn(0, 90, 0);
        }
    }

    /// <summary>Stones around wood. The fire itself is <c>mesh/flame</c>.</summary>
    [Recipe("mesh/campfire")]
    public static Mesh Campfire(int seed = 0, float size = 1.2f)
    {
        var fire = Shape.Cylinder(10, size * 0.34f, size * 0.03f).Paint(Color.Parse("#4a403c"));
        // Moved out first and turned afterwards, the 9 stones spread around a full circle, 40
        // degrees apart. Each has its own seed, so they differ.
        for (var i = 0; i < 9; i++)
            fire.Add(Rocks.Boulder(seed + i, size * 0.2f, Palette.Stone, 0).Move(0, -size * 0.01f, size * 0.42f).Turn(0, i * 40, 0));
        for (var i = 0; i < 5; i++)
            fire.Add(Trees.Trunklet(seed + i, size * 0.56f, size * 0.1f).Turn(-32, 0, 0).Move(0, size * 0.1f, -size * 0.15f).Turn(0, i * 72 + 12, 0));
        return fire.ToMesh();
    }

    /// <summary>Goes with the material <c>mat/glow</c>.</summary>
    [Recipe("mesh/flame")]
    public static Mesh Flame(int seed = 0, float size = 0.7f)
    {
        // The draws below happen in a fixed order, so one more or one less changes the flame of
        // every seed.
        var random = new Random(seed);
        var flame = new Shape();
        for (var i = 0; i < 6; i++)
        {
            // The first tongue has the full size and stays in the middle; the others reach 0.45 to
            // 0.75 of it and stand around it.
            var tall = size * (i == 0 ? 1 : 0.45f + random.NextSingle() * 0.3f);
            var tongue = Shape.Lathe(5, (0, 0), (tall * 0.2f, tall * 0.22f), (tall * 0.13f, tall * 0.55f), (0, tall)).Bend(random.Next(-25, 25))
                .Turn(0, random.Next(360), 0);
            var (sin, cos) = MathF.SinCos(i * 1.3f);
            flame.Add(i == 0 ? tongue : tongue.Move(sin * size * 0.16f, 0, cos * size * 0.16f));
        }
        // The blend arrives at orange at 0.8 of the size, since 0.8 * 1.25 = 1.
        return flame.Paint((center, _, _) => Color.Lerp(Color.Parse("#ffe27a"), Color.Parse("#f4622a"), center.Y / size * 1.25f)).ToMesh();
    }

    /// <summary>Runs along x from the origin's left to its right.</summary>
    [Recipe("mesh/fence")]
    public static Mesh Fence(int seed = 0, float length = 2, float height = 1)
    {
        var random = new Random(seed);
        var fence = new Shape();
        foreach (var x in (float[])[-0.5f, 0.5f])
        {
            // The post reaches 0.1 below the ground, so that its foot stays hidden when it leans.
            // It is tilted before it is moved, or it would swing about the fence's middle.
            fence.Add(Shape.Lathe(6, (0.085f, -0.1f), (0.075f, height * 0.94f), (0.03f, height * 1.04f))
                .Turn(random.Next(-4, 4), random.Next(60), random.Next(-4, 4))
                .Move(x * length, 0, 0).Paint(Palette.DarkWood));
        }
        foreach (var y in (float[])[0.36f, 0.74f])
        {
            // Rails are 0.04 of the length longer at each end than the distance between the posts,
            // tilt by up to 2.5 degrees and lie in front of them at -z.
            fence.Add(Shape.Box(length * 1.08f, 0.12f, 0.055f, 0.012f).Turn(0, 0, (random.NextSingle() - 0.5f) * 5)
                .Move(0, height * y - 0.06f, -0.08f).Paint(Palette.Wood));
        }
        return fence.Speckle(seed, 0.08f).Ground(0.18f).ToMesh();
    }

    /// <summary>A lantern that hangs from its origin.</summary>
    [Recipe("mesh/lantern")]
    public static Mesh Lantern(float height = 0.45f)
    {
        var lamp = Shape.Lathe(6, (0.28f, 0), (0.3f, 0.08f), (0.2f, 0.1f)).Paint(Palette.DarkIron)
            .Add(Shape.Lathe(6, (0.17f, 0.08f), (0.2f, 0.3f), (0.17f, 0.55f)).Paint(Color.Parse("#ffcf70")).Shining())
            .Add(Shape.Lathe(6, (0.29f, 0.54f), (0.12f, 0.74f), (0.04f, 0.8f), (0.04f, 1)).Paint(Palette.DarkIron));
        // Modelled 1 high from the ground up. Lowering it by 1 before scaling brings its top to
        // the origin whatever the height.
        return lamp.Move(0, -1, 0).Scale(height).ToMesh();
    }

    /// <summary>A worn sack.</summary>
    [Recipe("mesh/sack")]
    public static Mesh Sack(int seed = 0, float height = 0.6f) =>
        Shape.Lathe(8, (0.3f, 0), (0.42f, 0.18f), (0.4f, 0.45f), (0.22f, 0.72f), (0.12f, 0.78f), (0.2f, 0.95f), (0.1f, 1)).Roughen(seed, 0.06f, 0.4f)
            .Paint(Palette.Rope).Paint(Palette.Leather, (center, _) => center.Y is > 0.7f and < 0.8f).Speckle(seed, 0.05f).Scale(height).Ground(0.2f).ToMesh();

    /// <summary>
    /// A floor and four walls without a top. The walls are moved in by half their thickness, so
    /// that width and depth are outer measures; they overlap at the corners.
    /// </summary>
    private static Shape OpenBox(float width, float height, float depth, float edge)
    {
        var box = Shape.Box(width, edge, depth);
        box.Add(Shape.Box(width, height, edge).Move(0, 0, -depth / 2 + edge / 2), Shape.Box(width, height, edge).Move(0, 0, depth / 2 - edge / 2));
        return box.Add(Shape.Box(edge, height, depth).Move(-width / 2 + edge / 2, 0, 0), Shape.Box(edge, height, depth).Move(width / 2 - edge / 2, 0, 0));
    }
}
