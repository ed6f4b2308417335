/*
 * Builds the painted shape for one line of a figure sheet. Make picks the solid by its name and
 * hands the line's options to the helpers: Sides settles the number of faces, and Path reads and
 * checks the point list of the solids that need one. Shapes come out in their own small units, and
 * scale only decides how finely they are divided. Apart from the tube, which can change colour
 * along its way, each solid takes colors[0], so the caller must pass at least one colour.
 */
using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>The solids that all figures are made of. Small ones get fewer faces.</summary>
internal static class FigureSolids
{
    /// <summary>
    /// Has to list the same names as the arms of Make, which answers null for a name that it has no
    /// arm for.
    /// </summary>
    public static readonly string[] Names = ["ball", "rock", "box", "spot", "ring", "tube", "plate", "block", "drum", "cone", "gable", "lathe"];

    /// <summary>Null for a name that is no solid's.</summary>
    /// <param name="scale">How much the solid is going to be enlarged.</param>
    public static Shape? Make(FigureLine line, Color[] colors, float scale) => line.Solid switch
    {
        "ball" => Ball(Sides(line, scale)).Paint(colors[0]),
        "rock" => Shape.Ball(1, scale > 4.5f ? 1 : 0).Roughen(line.Place.Line + (int)(line.Along * 9), 0.13f, 0.7f)
            .Paint(colors[0]).Speckle(1),
        "box" => Shape.Box(2, 2, 2, 0.3f).Move(0, -1, 0).Paint(colors[0]),
        "spot" => Spot(scale).Paint(colors[0]),
        "ring" => Ring(line, scale).Paint(colors[0]),
        "tube" => Tube(line, colors, scale),
        "plate" => Plate(line).Paint(colors[0]),
        "block" => Shape.Box(1, 1, 1).Paint(colors[0]),
        "drum" => Shape.Cylinder(Sides(line), 1, 1).Paint(colors[0]),
        "cone" => Shape.Cone(Sides(line), 1, 1).Paint(colors[0]),
        "gable" => Shape.Extrude([new(-0.5f, 0), new(0, 1), new(0.5f, 0)], 1).Paint(colors[0]),
        "lathe" => Shape.Lathe(Sides(line), Array.ConvertAll(Path(line, 2, 2), static ring => (ring[0], ring[1]))).Paint(colors[0]),
        _ => null,
    };

    /// <summary>
    /// For solids whose size has no say: 8 sides unless the line gives its own number.
    /// </summary>
    private static int Sides(FigureLine line) => (int)line.Number(line["sides"] ?? "8");

    /// <summary>
    /// The line's own number wins; otherwise the radius after enlarging decides, so 1 enlarged 4
    /// times gets 8 sides.
    /// </summary>
    private static int Sides(FigureLine line, float radius) =>
        line["sides"] is { } sides ? (int)line.Number(sides) : radius switch { < 1.6f => 5, < 3.2f => 6, < 5.5f => 8, < 8 => 10, _ => 14 };

    private static Shape Ball(int sides)
    {
        // Two bands for every three sides, but at least 3: 5 sides give 3 bands, 8 give 5 and 14
        // give 9.
        var bands = Math.Max(sides * 2 / 3, 3);
        var profile = new (float, float)[bands + 1];
        // Runs from the lower pole to the upper one. The poles get a radius of exactly 0, because
        // MathF.Sin(MathF.PI) leaves a tiny remainder that would keep the upper one from closing.
        for (var i = 0; i <= bands; i++)
            profile[i] = (i % bands == 0 ? 0 : MathF.Sin(MathF.PI * i / bands), -MathF.Cos(MathF.PI * i / bands));
        return Shape.Lathe(sides, profile);
    }

    /// <summary>A low dome that looks along z. A large one has rings enough to be bent around a body.</summary>
    private static Shape Spot(float scale) => (scale switch
    {
        < 1.3f => Shape.Lathe(6, (1, 0), (0, 1)),
        < 4 => Shape.Lathe(10, (1, 0), (0.65f, 0.8f), (0, 1)),
        _ => Shape.Lathe(12, (1, 0), (0.85f, 0.7f), (0.45f, 1), (0, 1)),
    }).Turn(90, 0, 0);

    /// <summary>Lies flat around y; its path is its radius and half its thickness.</summary>
    private static Shape Ring(FigureLine line, float scale)
    {
        // Only the first point of the path counts.
        var (radius, thick) = (Path(line, 2, 1)[0][0], Path(line, 2, 1)[0][1]);
        var (inner, outer) = (radius - thick, radius + thick);
        // The cross-section is a diamond: a path of 1 and 0.2 reaches from 0.8 to 1.2 outwards and
        // 0.2 up and down. Fewer than 8 sides are raised to 8, even if the line asks for them.
        return Shape.Band(Math.Max(Sides(line, radius * scale), 8), (radius, -thick), (outer, 0), (radius, thick), (inner, 0));
    }

    /// <summary>Each stretch of the path takes the next colour, and the last colour goes on to the end.</summary>
    private static Shape Tube(FigureLine line, Color[] colors, float scale)
    {
        // A knot is x, y, z and the radius there, so that smoothing treats the radius like a
        // coordinate.
        var knots = Array.ConvertAll(Path(line, 4, 2), static knot => new Vector4(knot));
        // Two steps put one more point between each pair of knots: 4 knots become 7 points. Two
        // knots make a straight line, which gains nothing from it.
        var steps = line.Has("sharp") || knots.Length == 2 ? 1 : 2;
        var path = new (Vector3 At, float Radius)[(knots.Length - 1) * steps + 1];
        for (var i = 0; i < path.Length; i++)
        {
            var from = i / steps;
            // Points at whole steps are the knots themselves. One in between weighs its two
            // nearest knots by 9/16 and the next ones out by -1/16, which rounds bends but keeps
            // even rows straight: 0, 1, 2, 3 gives (9 * 3 - 0 - 3) / 16 = 1.5.
            var knot = i % steps == 0 ? knots[from] : (9 * (knots[from] + knots[from + 1]) - Knot(from - 1) - Knot(from + 2)) / 16;
            // Smoothing can overshoot below zero: between two radii of 0 with neighbours of 1 it
            // yields -0.125.
            path[i] = (knot.AsVector3(), Math.Max(knot.W, 0));
        }
        var tube = Shape.Tube(Math.Min(Sides(line, knots.Max(static knot => knot.W) * scale), 10), path);
        if (colors.Length == 1)
            return tube.Paint(colors[0]);
        // Dividing by steps turns a stretch of the smoothed path back into one between knots: with
        // 2 steps, stretches 2 and 3 both take the second colour.
        return tube.Paint((center, _, _) => colors[Math.Min(StretchAt(path, center) / steps, colors.Length - 1)]);

        // One knot beyond either end is made up by going straight on, so that the first and last
        // stretch can be smoothed too.
        Vector4 Knot(int index) => index < 0 ? 2 * knots[0] - knots[1] : index < knots.Length ? knots[index] : 2 * knots[^1] - knots[^2];
    }

    /// <summary>
    /// Finds which stretch of the path a face belongs to, given the face's centre.
    /// </summary>
    private static int StretchAt((Vector3 At, float Radius)[] path, Vector3 point)
    {
        var (best, least) = (0, float.MaxValue);
        for (var i = 0; i < path.Length - 1; i++)
        {
            var (away, along) = (point - (path[i].At + path[i + 1].At) / 2, Vector3.Normalize(path[i + 1].At - path[i].At));
            // Adds how far the point lies from the stretch's middle along its axis to how far its
            // distance from that middle differs from the mean radius. A stretch of no length gives
            // NaN, which never counts as less, so it is passed over.
            var miss = MathF.Abs(Vector3.Dot(away, along)) + MathF.Abs(away.Length() - (path[i].Radius + path[i + 1].Radius) / 2);
            if (miss < least)
                (best, least) = (i, miss);
        }
        return best;
    }

    private static Shape Plate(FigureLine line)
    {
        var outline = Array.ConvertAll(Path(line, 2, 3), static point => new Vector2(point));
        // Twice the signed area, positive if the points run counterclockwise: (0, 0), (1, 0), (0,
        // 1) gives 1 and is reversed. Sheets may thus list points either way round.
        var area = outline.Zip(outline.Skip(1).Append(outline[0]), static (from, to) => from.X * to.Y - from.Y * to.X).Sum();
        if (area > 0)
            Array.Reverse(outline);
        return Shape.Extrude(outline, 1);
    }

    /// <summary>
    /// Each point must have exactly the asked count of numbers. A missing path counts as no points
    /// and fails with the same message.
    /// </summary>
    private static float[][] Path(FigureLine line, int numbers, int least)
    {
        var points = Array.ConvertAll(line["path"]?.Split(';') ?? [], line.Numbers);
        return points.Length >= least && Array.TrueForAll(points, point => point.Length == numbers)
            ? points
            : throw new FormatException($"a {line.Solid} needs a path of at least {least} points with {numbers} numbers each");
    }
}
