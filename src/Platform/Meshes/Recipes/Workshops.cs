/*
 * Builds workshop and guard props in code from simple solids. Each recipe paints and places its
 * parts, adds them to one Shape and ends with ToMesh, which turns that Shape into a Mesh. Order
 * matters, because Shape methods change the shape in place and a plain Paint covers all faces it
 * has so far: parts get their colours before they are added, speckle and ground shade come after.
 * Some recipes work the size into their parts, others build about one unit large and scale at the
 * end.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>Where things are made, and what guards them. Sizes are in metres; fronts look along z.</summary>
public static class Workshops
{
    /// <summary>
    /// Heights and thicknesses are fixed in metres; only the spread along x and z follows the
    /// width, so a wider bench isn't a taller one.
    /// </summary>
    [Recipe("mesh/workbench")]
    public static Mesh Workbench(int seed = 0, float width = 1.7f)
    {
        var deep = width * 0.45f;
        var bench = new Shape();
        // Planks are deep / 3.1 wide but lie deep / 3 apart, which leaves a gap of about 8 mm at
        // the default width.
        for (var i = 0; i < 3; i++)
            bench.Add(Shape.Box(width, 0.09f, deep / 3.1f, 0.015f).Move(0, 0.82f, (i - 1) * deep / 3).Paint(Palette.Wood.Shade(i * 0.05f - 0.03f)));
        foreach (var x in (float[])[-1, 1])
        {
            // The leaning legs still reach about 0.836 m, into the top that begins at 0.82 m, so
            // their ends don't show.
            foreach (var z in (float[])[-1, 1])
                bench.Add(Shape.Box(0.12f, 0.84f, 0.12f).Turn(z * 4, 0, x * 4).Move(x * width * 0.43f, 0, z * deep * 0.36f).Paint(Palette.DarkWood));
        }
        bench.Add(Shape.Box(width * 0.86f, 0.08f, deep * 0.6f).Move(0, 0.24f, 0).Paint(Palette.DarkWood.Shade(0.1f)));
        bench.Add(Shape.Box(0.2f, 0.16f, 0.16f, 0.02f).Move(-width * 0.38f, 0.91f, deep * 0.22f).Paint(Palette.Iron));
        bench.Add(Trees.Trunklet(seed, 0.5f, 0.13f).Turn(0, 70, 0).Move(width * 0.16f, 0.9f, 0));
        // Turn goes about x before y: the rod is laid flat first, then swung by the same 35
        // degrees as the iron block it passes through.
        bench.Add(Shape.Cylinder(6, 0.02f, 0.34f).Turn(90, 35, 0).Move(-width * 0.16f, 0.935f, -0.02f).Paint(Palette.PaleWood));
        bench.Add(Shape.Box(0.16f, 0.09f, 0.09f, 0.015f).Turn(0, 35, 0).Move(-width * 0.16f, 0.91f, 0).Paint(Palette.DarkIron));
        return bench.Speckle(seed, 0.05f).Ground(0.18f).ToMesh();
    }

    /// <summary>A kiln of stone with fire in its mouth.</summary>
    [Recipe("mesh/furnace")]
    public static Mesh Furnace(int seed = 0, float height = 1.9f)
    {
        // The last two profile points lead inwards and down again, so the upper lid lies at 0.9
        // and leaves a shallow flue below the rim at 1.
        var body = Shape.Lathe(9, (0.42f, 0), (0.44f, 0.16f), (0.4f, 0.42f), (0.27f, 0.62f), (0.17f, 0.7f), (0.155f, 1), (0.1f, 1), (0.1f, 0.9f))
            .Roughen(seed, 0.035f, 0.18f).Paint(Palette.Stone).Speckle(seed, 0.13f).Ground(0.3f);
        // Up the side of negative x, over the top and down the other side: in this order the walls
        // of Extrude face outwards.
        Vector2[] arch = [new(-0.16f, 0), new(-0.16f, 0.14f), new(-0.1f, 0.24f), new(0, 0.28f), new(0.1f, 0.24f), new(0.16f, 0.14f), new(0.16f, 0)];
        body.Add(Shape.Extrude(arch, 0.12f).Scale(1.3f, 1.22f, 1).Move(0, 0.04f, 0.38f).Paint(Palette.DarkStone));
        // The fire's front is at z = 0.465, the dark arch's at 0.44, so it shows within the larger
        // arch. Shining comes after Paint, which would overwrite the alpha of 0.
        body.Add(Shape.Extrude(arch, 0.04f).Move(0, 0.06f, 0.445f).Paint((center, _, _) => Color.Lerp(Color.Parse("#ffd25e"), Color.Parse("#e8552a"),
            center.Y * 3.5f)).Shining());
        return body.Scale(height).ToMesh();
    }

    [Recipe("mesh/anvil")]
    public static Mesh Anvil(float width = 0.8f)
    {
        var anvil = Shape.Box(0.36f, 0.14f, 0.26f, 0.03f).Add(Shape.Box(0.2f, 0.2f, 0.16f).Move(0, 0.12f, 0), Shape.Box(0.52f, 0.17f, 0.24f, 0.02f)
            .Move(0.05f, 0.3f, 0))
            .Add(Shape.Lathe(6, (0.11f, 0), (0.09f, 0.12f), (0, 0.32f)).Turn(0, 0, 90).Move(-0.2f, 0.37f, 0)).Paint(Palette.DarkIron).Speckle(2, 0.09f);
        // The anvil sinks 0.02 into its 0.44 high block. Only the block's upper lid has a normal
        // steep enough for the pale wood; its slanted foot reaches about 0.53.
        return anvil.Move(0, 0.42f, 0).Add(Shape.Lathe(9, (0.32f, 0), (0.27f, 0.08f), (0.26f, 0.44f)).Paint(Palette.Bark)
            .Paint(Palette.PaleWood, (_, normal) => normal.Y > 0.8f).Speckle(1, 0.07f)).Scale(width).ToMesh();
    }

    [Recipe("mesh/well")]
    public static Mesh Well(int seed = 0, float width = 1.6f, Color? roof = null)
    {
        var well = new Shape();
        for (var row = 0; row < 3; row++)
        {
            // Move comes before Turn, which carries each stone round the y axis. Ten stones stand
            // 36 degrees apart, and 18 degrees more per row put the joints over the middle of the
            // stones below.
            for (var i = 0; i < 10; i++)
                well.Add(Shape.Box(0.29f, 0.2f, 0.17f, 0.03f).Move(0, row * 0.2f, 0.42f).Turn(0, i * 36 + row * 18, 0)
                    .Paint(Palette.Stone.Shade((i * 7 + row * 3 + seed) % 5 * 0.04f - 0.1f)));
        }
        // The water's edge lies inside the stones, whose inner sides are 0.335 from the axis, so
        // no gap shows.
        well.Add(Shape.Cylinder(10, 0.4f, 0.02f).Move(0, 0.36f, 0).Paint(Color.Parse("#3f7f96")));
        foreach (var x in (float[])[-1, 1])
            well.Add(Shape.Box(0.09f, 1.3f, 0.09f).Move(x * 0.43f, 0.3f, 0).Paint(Palette.DarkWood));
        well.Add(Shape.Cylinder(6, 0.05f, 0.92f).Turn(0, 0, 90).Move(0.46f, 1.12f, 0).Paint(Palette.Wood));
        well.Add(Shape.Cylinder(4, 0.012f, 0.32f).Move(0, 0.8f, 0).Paint(Palette.Rope), Shape.Lathe(7, (0.09f, 0), (0.12f, 0.18f)).Move(0, 0.64f, 0)
            .Paint(Palette.Wood));
        // Half the slab's depth, 0.31, times the cosine of 38 degrees is about 0.24: moved that
        // far, its inner edge comes to z = 0 and meets the other slab.
        var slope = Shape.Box(1.24f, 0.06f, 0.62f).Turn(38, 0, 0).Move(0, 1.53f, 0.24f).Paint(roof ?? Color.Parse("#b5533c"));
        // Scale changes the shape it is called on, hence the copy. The negative factor also flips
        // the faces, so that they still look outwards.
        well.Add(slope, slope.Copy().Scale(1, 1, -1));
        // The shade ends 0.6 above the foot, the height of the three stone rows. Scale comes after
        // it, so 0.6 is in unscaled units.
        return well.Speckle(seed, 0.05f).Ground(0.15f, 0.6f).Scale(width).ToMesh();
    }

    /// <summary>Pointed logs side by side along x.</summary>
    [Recipe("mesh/palisade")]
    public static Mesh Palisade(int seed = 0, float length = 2, float height = 2.2f)
    {
        var random = new Random(seed);
        var wall = new Shape();
        // A length of 2 gives 7 logs, 0.286 apart; a very short wall still gets two.
        var count = Math.Max(2, (int)MathF.Round(length / 0.28f));
        for (var i = 0; i < count; i++)
        {
            // From 0.94 to 1.04 of the height. Both draws per log come from one sequence, so
            // another draw here would change the logs after it.
            var tall = height * (0.94f + random.NextSingle() * 0.1f);
            var log = Shape.Lathe(6, (0.16f, 0), (0.145f, tall - 0.26f), (0, tall)).Turn(0, random.Next(60), 0);
            wall.Add(log.Paint((center, _, _) => center.Y > tall - 0.25f ? Palette.PaleWood : Palette.Bark.Shade(0.1f)).Speckle(seed + i, 0.08f)
                .Move((i + 0.5f) * length / count - length / 2, 0, 0));
        }
        // The rails lie on the side away from the front and are partly sunk into the logs.
        foreach (var y in (float[])[0.3f, 0.68f])
            wall.Add(Shape.Box(length, 0.13f, 0.07f).Move(0, height * y, -0.15f).Paint(Palette.DarkWood));
        return wall.Ground(0.2f).ToMesh();
    }

    [Recipe("mesh/signpost")]
    public static Mesh Signpost(int seed = 0, float height = 1.8f)
    {
        var sign = Shape.Lathe(6, (0.07f, 0), (0.055f, height), (0.02f, height * 1.04f)).Paint(Palette.DarkWood);
        // The boards keep their size at any height; only their places move. At 1.8 they are 0.32
        // apart and 0.2 high, so a much shorter post would make them overlap.
        Vector2[] arrow = [new(-0.42f, -0.1f), new(-0.42f, 0.1f), new(0.34f, 0.1f), new(0.5f, 0), new(0.34f, -0.1f)];
        sign.Add(Shape.Extrude(arrow, 0.05f, 0.01f).Turn(0, 12, 2).Move(0.14f, height * 0.86f, 0.07f).Paint(Palette.Wood));
        sign.Add(Shape.Extrude(arrow, 0.05f, 0.01f).Turn(0, 166, -3).Move(-0.12f, height * 0.68f, 0.07f).Paint(Palette.Wood.Shade(0.1f)));
        return sign.Speckle(seed, 0.07f).Ground(0.15f).ToMesh();
    }
}
