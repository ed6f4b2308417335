/*
 * Holds the state and the building parts that all looks draw with. NatureRecipes makes a new kit
 * for each drawing, so the random sequence starts afresh and the same id, seed and season give the
 * same shape. Small helpers such as Many, Circle and Spun place shapes, and Leaves, Stone and
 * Blades build on them. The static helpers use no random numbers of their own; the others may, and
 * then the order of their calls is part of the result.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using TreeShapes = Murvel.Platform.Meshes.Trees;

namespace Murvel.Client.Interface;

/// <summary>
/// Draws one thing of nature. This file has the parts that many share; the others have a method for each look. In metres.
/// </summary>
internal sealed partial class NatureKit(string id, int seed, Season season)
{
    private static readonly Color Snow = Hex("#f4f8fc");
    private static readonly Color Ice = Hex("#a8dcf0");

    /// <summary>
    /// A hash of its own, because string.GetHashCode differs from run to run in .NET. It starts
    /// from the seed and folds in each letter: seed 0 with "ab" gives 97, then 97 * 31 + 98 = 3105.
    /// Overflow wraps, and the mask clears the sign.
    /// </summary>
    private readonly Random _random = new(id.Aggregate(seed * 7919, static (sum, letter) => unchecked(sum * 31 + letter)) & int.MaxValue);
    private readonly SeasonPalette _colors = SeasonPalette.Of(season);

    private static Color Hex(string color) => Color.Parse(color);

    private static Vector3 At(float x, float y, float z) => new(x, y, z);

    private static Shape Rod(Vector3 from, Vector3 to, float radius, Color color, int sides = 5) =>
        Shape.Tube(sides, (from, radius), (to, radius)).Paint(color);

    private static Shape Block(float width, float height, float depth, Color color, float bevel = 0) =>
        Shape.Box(width, height, depth, bevel).Paint(color);

    /// <summary>
    /// The spread runs make at once and in order from 0, so random numbers are taken here and not
    /// at some later time.
    /// </summary>
    private static Shape Many(int count, Func<int, Shape> make) => new Shape().Add([.. Enumerable.Range(0, count).Select(make)]);

    /// <summary>Evenly around the upright, each made on the z axis.</summary>
    private static Shape Circle(int count, Func<int, Shape> make) => Many(count, i => make(i).Turn(0, i * 360f / count, 0));

    private static Shape Crystal(float length, float width, Color color) =>
        Shape.Lathe(5, (width * 0.4f, 0), (width * 0.5f, length * 0.7f), (0, length))
            .Paint((center, normal, _) => color.Shade(0.16f * normal.X + (center.Y > length * 0.7f ? 0.25f : 0)));

    /// <summary>
    /// Takes one number from the sequence on each call, even where the result is then multiplied by
    /// 0.
    /// </summary>
    private float Any(float least, float most) => float.Lerp(least, most, _random.NextSingle());

    private int AnySeed() => _random.Next(10000);

    /// <summary>
    /// Turns about the origin: a shape moved beforehand swings around the middle, one moved
    /// afterwards only turns on the spot. Strew uses it both ways.
    /// </summary>
    private Shape Spun(Shape shape) => shape.Turn(0, Any(0, 360), 0);

    /// <summary>Spread over a disc as the seeds of a sunflower are, so that none lie on each other.</summary>
    private Shape Strew(int count, float radius, Func<int, Shape> make) => Spun(Many(count, i =>
        Spun(make(i)).Move(0, 0, radius * MathF.Sqrt((i + Any(0.1f, 0.6f)) / count)).Turn(0, i * 137.5f + Any(-14, 14), 0)));

    /// <summary>A rounded mass of leaves, darker and cooler below.</summary>
    private Shape Leaves(float radius, Color color)
    {
        var (low, high) = (Color.Lerp(color, Hex("#28484c"), 0.42f), Color.Lerp(color, Hex("#f8e070"), 0.24f));
        // Drawn outside the painter so that the whole mass shifts in tone together.
        var shift = Any(-0.1f, 0.1f);
        // Without the shift, the blend runs from 0.42 - 0.36 - 0.14 = -0.08 at the very bottom to
        // 0.92 at the very top.
        return Spun(TreeShapes.Blob(AnySeed(), radius))
            .Paint((center, normal, _) => Color.Lerp(low, high, 0.42f + shift + center.Y / radius * 0.36f + normal.Y * 0.14f))
                .Speckle(seed, 0.035f);
    }

    private Shape Bush(float size, Color color) =>
        Spun(Circle(3, _ => Leaves(size * Any(0.26f, 0.32f), color).Move(0, size * 0.17f, size * 0.25f)))
            .Add(Leaves(size * 0.36f, color).Move(0, size * 0.33f, 0));

    private Shape Stone(float size, Color color, Color? cap = null, float cover = 0.2f)
    {
        // Rocks.Boulder is asked for 0.99 at most, and Scale does the rest: 0.42 is built as it
        // is, 1.5 is built at 0.99 and enlarged by 1.5.
        var stone = Rocks.Boulder(AnySeed(), Math.Min(size, 0.99f), color, 0).Scale(Math.Max(1, size));
        // A cover of 0.2 caps faces whose normal rises above 0.8, one of 0.42 those above 0.58.
        // The cap darkens towards its edge, and without a cap the stone keeps its paint.
        return cap is { } top ? stone.Paint((_, normal, old) => normal.Y > 1 - cover ? top.Shade((normal.Y - 1) * 0.3f) : old) : stone;
    }

    /// <summary>With the season's moss or snow on it.</summary>
    private Shape Boulder(float size) => Stone(size, _colors.Stone, _colors.Cap, season == Season.Frost ? 0.42f : 0.14f);

    private Shape Pebble(float size, Color color) =>
        Shape.Ball(size / 2, 0).Roughen(AnySeed(), size * 0.14f, size).Scale(1.15f, 0.65f, 0.9f).Move(0, size * 0.14f, 0)
            .Paint(color.Shade(Any(-0.1f, 0.1f)));

    private Shape Blades(int count, float height, float width, Color color, float spread = 0.45f) => Spun(Circle(count, _ =>
    {
        var tall = height * Any(0.65f, 1.1f);
        var lean = tall * spread * Any(0.4f, 1.3f);
        var tone = color.Shade(Any(-0.06f, 0.1f));
        // The bend at 0.55 parts a blade into two stretches, and the limit of 0.4 falls between
        // their middles, so the lower one is dark.
        return Shape.Leaf((At(0, 0, width * 0.6f), width), (At(0, tall * 0.55f, width + lean * 0.35f), width * 0.85f),
            (At(0, tall, width + lean), 0))
            .Paint((center, _, _) => tone.Shade(center.Y < tall * 0.4f ? -0.16f : 0.07f));
    }));

    /// <summary>
    /// Frost has its own straw colour here, as the palette's grass is nearly white then.
    /// </summary>
    private Shape Tuft(float height = 0.4f) =>
        Blades(5, height, height * 0.17f, season == Season.Frost ? Hex("#b8b490") : _colors.Grass.Shade(0.04f));

    /// <summary>Broad leaves that arch away from one point.</summary>
    private Shape Rosette(int count, float reach, float width, Color color, float rise = 0.6f) => Spun(Circle(count, _ =>
    {
        // Scales reach and rise alike, so a shorter leaf keeps its arch.
        var length = reach * Any(0.8f, 1.1f);
        return Shape.Leaf(
                (Vector3.Zero, width * 0.2f), (At(0, rise * 0.8f, 0.35f) * length, width), (At(0, rise, 0.72f) * length, width * 0.8f),
                (At(0, rise * 0.6f, 1) * length, 0))
            .Paint(color.Shade(Any(-0.1f, 0.12f)));
    }));

    private Shape Blossom(float height, float size, Color petals)
    {
        var top = At(Any(-0.15f, 0.15f), 1, Any(-0.15f, 0.15f)) * height;
        return Rod(Vector3.Zero, top, 0.012f, Palette.DarkLeaf, 3)
            .Add(Circle(5, _ =>
                Shape.Leaf((Vector3.Zero, size * 0.3f), (At(0, 0.15f, 0.65f) * size, size * 0.75f), (At(0, 0.2f, 1) * size, size * 0.3f)))
                .Paint(petals).Move(top))
            .Add(Shape.Cone(4, size * 0.36f, size * 0.4f).Paint(Palette.Gold).Move(top + At(0, size * 0.08f, 0)));
    }

    /// <summary>Points outwards on the upper half of a ball, such as berries on a bush.</summary>
    private Shape Studs(int count, float radius, Func<int, Shape> make, float widest = 78) => Many(count, i =>
        make(i).Move(0, radius, 0).Turn(widest * MathF.Sqrt((i + 0.5f) / count), 0, 0).Turn(0, i * 137.5f + Any(-15, 15), 0));

    private Shape Log(float length, float width) => TreeShapes.Trunklet(AnySeed(), length, width);

    /// <summary>A level patch with an uneven edge, a little above the ground.</summary>
    private Shape Patch(float radius, Color color, float height = 0.04f) =>
        Shape.Lathe(11, (radius, -0.05f), (radius * 0.88f, height)).Map(point => point * Bulge(point)).Paint(color);

    private Vector3 Bulge(Vector3 point)
    {
        // Depends on the direction alone, so both rings of a patch bulge together, by a factor
        // between 0.8 and 1.2. The angle is multiplied by whole numbers, 3 and 2, so that the edge
        // closes where Atan2 jumps from half a turn to minus half a turn.
        var by = 1 + 0.2f * MathF.Sin(MathF.Atan2(point.X, point.Z) * 3 + seed * 2.1f)
            * MathF.Cos(MathF.Atan2(point.X, point.Z) * 2 + id.Length);
        return At(by, 1, by);
    }
}
