/*
 * Builds small plants from leaves, tubes, balls and lathed shapes, gathered into one shape and
 * meshed at the end. Bush borrows its rounded clumps and their colouring from Trees. Variation
 * comes from a Random made from the seed, so equal arguments give equal draws, and a draw added
 * early in a method shifts the ones after it.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>Small green things. Sizes are in metres.</summary>
public static class Plants
{
    /// <param name="berries">The colour of its berries; none when left out.</param>
    [Recipe("mesh/bush")]
    public static Mesh Bush(int seed = 0, float size = 1.2f, Color? leaves = null, Color? berries = null)
    {
        var random = new Random(seed);
        var bush = new Shape();
        for (var i = 0; i < 4; i++)
        {
            // Three clumps stand 120 degrees apart, each shifted by up to one radian; the fourth,
            // larger one fills the middle.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3 + random.NextSingle());
            var radius = size * (i == 3 ? 0.4f : 0.3f);
            var away = i == 3 ? 0 : size * 0.27f;
            // Four clumps with a stride of five keep the clump seeds of neighbouring bushes apart:
            // seed 1 uses 5 to 8, seed 2 uses 10 to 13.
            bush.Add(Trees.Blob(seed * 5 + i, radius).Move(sin * away, radius * 0.72f, cos * away));
        }
        // Has to come before the berries, since it repaints the whole shape.
        bush = Trees.Foliage(bush, leaves ?? Color.Parse("#6f9a42"), seed);
        // Without a berry colour the loop doesn't run at all. The berries draw their numbers after
        // the clumps, so asking for them leaves the form of the bush as it was.
        for (var i = 0; berries is { } color && i < 14; i++)
        {
            // Steps of 2.4 radians spread the berries around, and y is at least 0.25 before
            // normalising, which keeps them off the underside.
            var way = Vector3.Normalize(new Vector3(MathF.Sin(i * 2.4f), 0.25f + random.NextSingle(), MathF.Cos(i * 2.4f)));
            bush.Add(Shape.Ball(size * 0.045f).Move(way * size * 0.5f * new Vector3(1, 0.95f, 1) + new Vector3(0, size * 0.16f, 0)).Paint(color));
        }
        return bush.ToMesh();
    }

    /// <summary>A tuft of blades, lit like the ground that it grows on.</summary>
    [Recipe("mesh/grass")]
    public static Mesh Grass(int seed = 0, float height = 0.4f, int blades = 9, Color? color = null)
    {
        var random = new Random(seed);
        var tuft = new Shape();
        var green = color ?? Palette.Grass;
        for (var i = 0; i < blades; i++)
        {
            // From 0.6 to 1.1 of the height; the lean then takes 0.2 to 0.65 of that.
            var tall = height * (0.6f + random.NextSingle() * 0.5f);
            var lean = tall * (0.2f + random.NextSingle() * 0.45f);
            var blade = Shape.Leaf(
                (Vector3.Zero, height * 0.13f), (new Vector3(0, tall * 0.55f, lean * 0.35f), height * 0.1f), (new Vector3(0, tall, lean), 0));
            var tone = green.Shade(random.NextSingle() * 0.16f - 0.06f);
            // Moved out before it is turned, so the blades stand in a ring and lean outwards.
            // Neither step changes y, so the colour test can still compare with the blade's own
            // height: dark below 0.4 of it, lighter above.
            tuft.Add(blade.Move(0, 0, height * 0.12f).Turn(0, i * 360f / blades + random.Next(30), 0)
                .Paint((center, _, _) => tone.Shade(center.Y < tall * 0.4f ? -0.14f : 0.06f)));
        }
        return tuft.LitFromAbove().ToMesh();
    }

    [Recipe("mesh/flower")]
    public static Mesh Flower(int seed = 0, float height = 0.45f, Color? petals = null)
    {
        var random = new Random(seed);
        var color = petals ?? Color.Parse("#f2e6d0");
        var plant = new Shape();
        for (var i = 0; i < 3; i++)
        {
            var tall = height * (0.65f + i * 0.17f);
            // The offset is multiplied by the stem's height along with y, so a head strays
            // sideways by at most 0.175 of it.
            var at = new Vector3((random.NextSingle() - 0.5f) * 0.35f, 1, (random.NextSingle() - 0.5f) * 0.35f) * tall;
            plant.Add(Shape.Tube(3, (Vector3.Zero, height * 0.02f), (at, height * 0.015f)).Paint(Palette.DarkLeaf));
            for (var petal = 0; petal < 6; petal++)
            {
                // Petals are turned around the origin and only then moved to the stem's end; the
                // other way round they would swing around the whole plant. Every second one is a
                // little darker.
                plant.Add(Shape.Leaf((Vector3.Zero, height * 0.06f), (new Vector3(0, height * 0.03f, height * 0.1f), height * 0.11f),
                    (new Vector3(0, height * 0.045f, height * 0.17f), height * 0.04f))
                    .Turn(0, petal * 60, 0).Move(at).Paint(color.Shade(petal % 2 * -0.06f)));
            }
            plant.Add(Shape.Ball(height * 0.055f, 0).Move(at + new Vector3(0, height * 0.03f, 0)).Paint(Palette.Gold));
            plant.Add(Shape.Leaf((Vector3.Zero, height * 0.06f), (new Vector3(0, height * 0.16f, height * 0.14f), height * 0.09f),
                (new Vector3(0, height * 0.24f, height * 0.3f), 0))
                .Turn(0, i * 130, 0).Paint(Palette.Leaf));
        }
        return plant.LitFromAbove().ToMesh();
    }

    [Recipe("mesh/mushroom")]
    public static Mesh Mushroom(int seed = 0, float height = 0.35f, Color? cap = null)
    {
        var random = new Random(seed);
        var group = new Shape();
        for (var i = 0; i < 3; i++)
        {
            // Gives 1, 0.73 and 0.46 of the height.
            var tall = height * (1 - i * 0.27f);
            // The cap's profile starts under its rim, so its lower faces look down and the normal
            // test paints them like the stem.
            var one = Shape.Lathe(6, (tall * 0.17f, 0), (tall * 0.11f, tall * 0.6f)).Paint(Color.Parse("#efe2c8"))
                .Add(Shape.Lathe(8, (tall * 0.1f, tall * 0.62f), (tall * 0.42f, tall * 0.55f), (tall * 0.34f, tall * 0.8f),
                (tall * 0.14f, tall * 0.96f), (0, tall))
                    .Paint(cap ?? Color.Parse("#c9503a")).Paint(Color.Parse("#efe2c8"), (_, normal) => normal.Y < -0.2f));
            for (var dot = 0; dot < 5; dot++)
                one.Add(Shape.Ball(tall * 0.055f, 0).Scale(1, 0.5f, 1).Move(0, tall * 0.3f, 0).Turn(45, dot * 72 + 20, 0).Move(0, tall * 0.62f, 0)
                    .Paint(Color.Parse("#f7eedd")));
            var (sin, cos) = MathF.SinCos(i * 2.2f + seed);
            // Tilted by -8 to 7 degrees about its foot before it is moved, so the foot stays on
            // the ground. The first stands in the middle.
            group.Add(one.Turn(random.Next(-8, 8), 0, random.Next(-8, 8)).Move(i == 0 ? 0 : sin * height * 0.5f, 0, i == 0 ? 0 : cos * height * 0.5f));
        }
        return group.Speckle(seed, 0.03f).ToMesh();
    }

    [Recipe("mesh/fern")]
    public static Mesh Fern(int seed = 0, float size = 0.8f, Color? color = null)
    {
        var random = new Random(seed);
        var fern = new Shape();
        for (var i = 0; i < 8; i++)
        {
            var reach = size * (0.45f + random.NextSingle() * 0.15f);
            // The spine climbs to 0.62 of its reach and drops to 0.35 at the tip, which makes the
            // frond arch over. With a jitter of 0 to 19 degrees on steps of 45, neighbours stay at
            // least 26 degrees apart.
            fern.Add(Shape.Leaf(
                    (Vector3.Zero, size * 0.04f), (new Vector3(0, reach * 0.55f, reach * 0.4f), size * 0.2f),
                    (new Vector3(0, reach * 0.62f, reach * 0.85f), size * 0.16f), (new Vector3(0, reach * 0.35f, reach * 1.2f), 0))
                .Turn(0, i * 45 + random.Next(20), 0).Paint((color ?? Color.Parse("#5e9440")).Shade(random.NextSingle() * 0.16f)));
        }
        return fern.LitFromAbove().ToMesh();
    }
}
