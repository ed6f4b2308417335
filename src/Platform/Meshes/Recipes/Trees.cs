/*
 * Builds trees, stumps and logs as painted shapes standing on the ground. Tree, Birch and DeadTree
 * grow a bent tube from Trunk; the first two top it with a crown of Blob clumps that Foliage
 * colours as a whole, while Pine stacks Tier skirts on a short trunk. Trunks are painted before
 * the crown joins them, because a plain Paint covers everything in the shape. Where a Random is
 * used, the order of its draws is part of the result, so a new draw changes what follows.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>Trees and what is left of them. Heights are in metres.</summary>
public static class Trees
{
    /// <summary>A broad tree with a round crown.</summary>
    [Recipe("mesh/tree")]
    public static Mesh Tree(int seed = 0, float height = 5.5f, Color? leaves = null)
    {
        var random = new Random(seed);
        var color = leaves ?? Palette.Leaf;
        // At most 0.05 of the height to each side.
        var lean = new Vector3(random.NextSingle() - 0.5f, 0, random.NextSingle() - 0.5f) * 0.1f * height;
        var top = new Vector3(0, height * 0.55f, 0) + lean;
        var tree = Trunk(height, top, height * 0.055f).Paint(Palette.Bark).Speckle(seed, 0.07f).Ground(0.2f);
        var crown = new Shape();
        for (var i = 0; i < 9; i++)
        {
            // Five around, three above them, one on top.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i < 5 ? i / 5f : i / 3f + 0.1f) + random.NextSingle() * 0.5f);
            // Distance, rise and radius are shares of the height. The last clump's centre thus
            // lies between 0.55 + 0.31 = 0.86 and 0.91 of it.
            var (away, up, size) = i < 5 ? (0.22f, 0.04f, 0.155f) : i < 8 ? (0.12f, 0.2f, 0.165f) : (0, 0.31f, 0.15f);
            var radius = height * (size + random.NextSingle() * 0.03f);
            var at = top + new Vector3(sin * away, up + random.NextSingle() * 0.05f, cos * away) * height;
            // Only the lower ring gets branches. They start inside the trunk, a little below its
            // top, and bring their own bark colour since the trunk is already painted.
            if (i < 5)
                tree.Add(Branch(top * 0.82f, at, height * 0.022f));
            crown.Add(Blob(seed * 13 + i, radius).Move(at));
        }
        return tree.Add(Foliage(crown, color, seed)).ToMesh();
    }

    /// <summary>A slim tree with a white trunk.</summary>
    [Recipe("mesh/birch")]
    public static Mesh Birch(int seed = 0, float height = 6, Color? leaves = null)
    {
        var random = new Random(seed);
        var top = new Vector3((random.NextSingle() - 0.5f) * 0.6f, height * 0.78f, (random.NextSingle() - 0.5f) * 0.6f);
        // Ten rings instead of three cut the trunk into shorter faces, so the dark marks, given to
        // about 16 in 100, stay small.
        var tree = Trunk(height, top, height * 0.026f, rings: 10).Paint(Palette.BirchBark)
            .Paint((_, _, old) => random.NextSingle() < 0.16f ? Color.Parse("#a69d90") : old).Ground(0.15f);
        var crown = new Shape();
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            var away = height * (i == 4 ? 0 : 0.1f);
            // Clumps climb from 0.5 to 0.9 of the height in a spiral and shrink on the way; the
            // last sits straight above the trunk's top.
            var at = new Vector3(top.X + sin * away, height * (0.5f + i * 0.1f), top.Z + cos * away);
            crown.Add(Blob(seed * 7 + i, height * (0.155f - i * 0.012f)).Scale(1, 1.15f, 1).Move(at));
        }
        return tree.Add(Foliage(crown, leaves ?? Color.Parse("#a9b948"), seed)).ToMesh();
    }

    /// <summary>Tiers of hanging needles.</summary>
    [Recipe("mesh/pine")]
    public static Mesh Pine(int seed = 0, float height = 7, Color? needles = null, float snow = 0)
    {
        var random = new Random(seed);
        var color = needles ?? Palette.Pine;
        // The trunk ends at half the height; the tiers hide the rest.
        var tree = Shape.Lathe(7, (height * 0.045f, 0), (height * 0.03f, height * 0.06f), (height * 0.02f, height * 0.5f)).Paint(Palette.Bark)
            .Speckle(seed).Ground(0.2f);
        const int tiers = 5;
        for (var i = 0; i < tiers; i++)
        {
            var part = i / (float)tiers;
            // Tiers start 0.132 of the height apart but are at least 0.236 tall, so they overlap.
            // The last one ends near 0.698 + 0.236 = 0.934 of the height.
            var low = height * (0.17f + part * 0.66f);
            var radius = height * 0.235f * (1 - part * 0.78f) * (0.94f + random.NextSingle() * 0.12f);
            var tall = height * (0.30f - part * 0.08f);
            var tier = Tier(radius, tall, 9 - i / 2).Turn((random.NextSingle() - 0.5f) * 7, random.Next(360), (random.NextSingle() - 0.5f) * 7).Move(0, low, 0);
            var shade = color.Shade(-0.16f + part * 0.26f);
            tree.Add(tier.Paint((_, normal, _) =>
            {
                // Undersides are settled first, so snow can't land on them.
                if (normal.Y < -0.1f)
                    return shade.Shade(-0.35f);
                // More snow both widens the slopes it lies on and fills them: at 0.5 it takes
                // normals above 0.4, nine times in ten. At 0 the test stops before a number is
                // drawn.
                return snow > 0 && normal.Y > 0.7f - snow * 0.6f && random.NextSingle() < 0.4f + snow ? Color.Parse("#f2f5f7") : shade;
            }).Speckle(seed + i, 0.05f));
        }
        return tree.ToMesh();
    }

    /// <summary>Bare branches.</summary>
    [Recipe("mesh/dead_tree")]
    public static Mesh DeadTree(int seed = 0, float height = 4.5f)
    {
        var random = new Random(seed);
        var top = new Vector3(0.25f, height * 0.7f, 0.1f);
        var tree = Trunk(height, top, height * 0.05f);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + random.NextSingle());
            // Limbs leave the trunk from 0.45 to 0.95 of the way up and get shorter as they go.
            var from = top * (0.45f + i * 0.1f);
            var reach = height * (0.3f - i * 0.02f);
            var elbow = from + new Vector3(sin * reach * 0.55f, reach * 0.3f, cos * reach * 0.55f);
            // From the elbow the limb goes more up than out, 0.65 against 0.25 of its reach, so it
            // bends towards the sky.
            var tip = elbow + new Vector3(sin * reach * 0.25f, reach * 0.65f, cos * reach * 0.25f);
            tree.Add(Shape.Tube(5, (from, height * 0.024f), (elbow, height * 0.016f), (tip, 0)));
        }
        return tree.Paint(Color.Parse("#8d7f74")).Speckle(seed, 0.08f).Ground(0.25f).ToMesh();
    }

    [Recipe("mesh/stump")]
    public static Mesh Stump(int seed = 0, float width = 0.7f)
    {
        var radius = width / 2;
        // Roughening also disturbs the top, so points above half the width are then set to one
        // height to give a level cut. The pale wood comes after Ground and finds that cut by its
        // upward normal.
        return Shape.Lathe(9, (radius * 1.45f, 0), (radius * 1.05f, width * 0.22f), (radius, width * 0.62f)).Roughen(seed, width * 0.05f, width * 0.5f)
            .Map(point => point.Y > width * 0.5f ? point with { Y = width * 0.62f } : point)
            .Paint(Palette.Bark).Speckle(seed, 0.08f).Ground(0.25f)
            .Paint(Palette.PaleWood, (_, normal) => normal.Y > 0.8f)
            .Add(Shape.Cylinder(8, radius * 0.45f, 0.015f).Move(0, width * 0.62f, 0).Paint(Palette.Wood)).ToMesh();
    }

    /// <summary>Lies along z.</summary>
    [Recipe("mesh/log")]
    public static Mesh Log(int seed = 0, float length = 1.6f, float width = 0.36f) => Trunklet(seed, length, width).ToMesh();

    /// <summary>
    /// The ends are painted while the cylinder is upright, when their normals still point along y.
    /// Laid down, its axis is at 0.46 of the width, so it sinks in by 0.04, and it is centred along
    /// z.
    /// </summary>
    public static Shape Trunklet(int seed, float length, float width) =>
        Shape.Cylinder(8, width / 2, length).Paint(Palette.Bark).Speckle(seed, 0.08f)
            .Paint(Palette.PaleWood, (_, normal) => MathF.Abs(normal.Y) > 0.8f)
            .Turn(90, 0, 0).Move(0, width * 0.46f, -length / 2).Ground(0.2f);

    /// <summary>
    /// Flattens the underside: below -0.35 only 35 percent of the depth remains, so -1 becomes
    /// about -0.58, with no step at the limit. These numbers suit a radius of 1, hence the scale at
    /// the end.
    /// </summary>
    public static Shape Blob(int seed, float radius) =>
        Shape.Ball(1, 1).Roughen(seed, 0.2f, 0.7f).Map(point => point with { Y = point.Y < -0.35f ? -0.35f + (point.Y + 0.35f) * 0.35f : point.Y })
            .Scale(radius);

    /// <summary>Warmer and lighter towards the sun, darker and cooler below.</summary>
    internal static Shape Foliage(Shape crown, Color color, int seed)
    {
        // Measured over the whole crown, so pass it complete and not clump by clump. It must have
        // some height, as that divides below.
        var bounds = crown.Bounds;
        var (low, dark) = (Color.Lerp(color, Palette.DarkLeaf, 0.65f).Shade(-0.12f), Color.Lerp(color, Color.Parse("#f4d35e"), 0.22f));
        return crown.Paint((center, normal, _) =>
        {
            var up = (center.Y - bounds.Min.Y) / bounds.Size.Y;
            // Height counts for three quarters and the facing for one: an upward face at the very
            // top gets 0.75 + 0.25 = 1, the colour mixed towards yellow.
            return Color.Lerp(low, dark, up * 0.75f + normal.Y * 0.25f);
        }).Speckle(seed, 0.04f);
    }

    private static Shape Trunk(float height, Vector3 top, float radius, int rings = 3)
    {
        var path = new (Vector3, float)[rings + 2];
        // A wide foot that narrows quickly within the first 7 percent.
        path[0] = (Vector3.Zero, radius * 1.75f);
        path[1] = (top * 0.07f, radius * 1.15f);
        for (var i = 0; i < rings; i++)
        {
            var part = (i + 1f) / rings;
            // Sideways shift grows with the square, so the trunk starts nearly upright and bends
            // further up. With three rings the first has a ninth of the shift at 0.38 of the
            // height; the last lands exactly on top.
            path[i + 2] = (new Vector3(top.X * part * part, top.Y * (0.07f + 0.93f * part), top.Z * part * part), radius * (1.1f - 0.5f * part));
        }
        return Shape.Tube(7, path);
    }

    /// <summary>
    /// The middle is lowered by one radius, which makes the branch sag slightly.
    /// </summary>
    private static Shape Branch(Vector3 from, Vector3 to, float radius) =>
        Shape.Tube(5, (from, radius), (Vector3.Lerp(from, to, 0.5f) - new Vector3(0, radius, 0), radius * 0.8f), (to, radius * 0.4f)).Paint(Palette.Bark);

    /// <summary>A star-shaped skirt whose points hang down.</summary>
    public static Shape Tier(float radius, float height, int points)
    {
        // Twice as many sides as points, so that tips and notches alternate and still match where
        // the circle closes.
        var skirt = Shape.Lathe(points * 2, (0, height * 0.12f), (radius, 0), (radius * 0.5f, height * 0.42f), (0, height));
        var step = MathF.Tau / (points * 2);
        return skirt.Map(point =>
        {
            // Only the rim is reshaped; the next ring, at half the radius, is left alone.
            var away = new Vector2(point.X, point.Z).Length();
            if (away < radius * 0.9f)
                return point;
            // Numbers the rim corners by angle and takes the even ones as tips. With 9 points a
            // step is 20 degrees: 10 degrees gives 0, a tip, and 30 gives 1, a notch. The bit test
            // also works for the negative angles of Atan2.
            var isPoint = ((int)MathF.Round(MathF.Atan2(point.X, point.Z) / step - 0.5f) & 1) == 0;
            return isPoint
                ? new Vector3(point.X * 1.1f, point.Y - height * 0.1f, point.Z * 1.1f)
                : new Vector3(point.X * 0.8f, point.Y + height * 0.03f, point.Z * 0.8f);
        });
    }
}
