/*
 * Builds the points of an icon's shapes from a shape name and its numbers, all through Make.
 * Filled shapes give one outline, while lines, bows and rings give one rod per piece, which are
 * meant to be filled together. Curves are first broken into short straight pieces by Smooth.
 */
using System.Numerics;

namespace Murvel.Platform.Textures;

/// <summary>The shapes of icons as closed outlines.</summary>
internal static class Outlines
{
    /// <summary>
    /// Points per piece of a smooth curve; each also costs a rod when the curve is drawn as a bow.
    /// </summary>
    private const int Steps = 10;

    /// <summary>Null for a shape that isn't known or has too few numbers.</summary>
    public static Vector2[][]? Make(string shape, float[] n) => (shape, n.Length) switch
    {
        ("dot", 3) => [Oval(n[0], n[1], n[2], n[2])],
        ("oval", 4) => [Oval(n[0], n[1], n[2], n[3])],
        ("ring", 4) => Line(Oval(n[0], n[1], n[2] - n[3] / 2, n[2] - n[3] / 2), n[3], closed: true),
        ("box", 4) => [Box(n[0], n[1], n[2], n[3], 0)],
        ("box", 5) => [Box(n[0], n[1], n[2], n[3], n[4])],
        ("star", 5) => [Star(new Vector2(n[0], n[1]), n[2], n[3], (int)n[4])],
        ("poly", >= 6) => [Points(n)],
        ("curve", >= 6) => [Smooth(Points(n), closed: true)],
        ("line", >= 5) => Line(Points(n[1..]), n[0], closed: false),
        ("bow", >= 5) => Line(Smooth(Points(n[1..]), closed: false), n[0], closed: false),
        _ => null,
    };

    private static Vector2[] Points(float[] numbers)
    {
        // A last number without a partner is left out.
        var points = new Vector2[numbers.Length / 2];
        for (var i = 0; i < points.Length; i++)
            points[i] = new Vector2(numbers[i * 2], numbers[i * 2 + 1]);
        return points;
    }

    /// <summary>
    /// Width and height are measured from the middle, so they are radii: a dot passes its radius
    /// for both.
    /// </summary>
    private static Vector2[] Oval(float x, float y, float width, float height)
    {
        var points = new Vector2[40];
        for (var i = 0; i < points.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / points.Length);
            points[i] = new Vector2(x + cos * width, y + sin * height);
        }
        return points;
    }

    private static Vector2[] Box(float x, float y, float width, float height, float radius)
    {
        // At most half the shorter side, or the corners would overlap: a box of 10 by 30 with
        // radius 8 gets 5, and its short ends become half circles.
        radius = Math.Min(radius, Math.Min(width, height) / 2);
        if (radius <= 0)
            return [new(x, y), new(x + width, y), new(x + width, y + height), new(x, y + height)];
        var points = new List<Vector2>();
        for (var corner = 0; corner < 4; corner++)
        {
            // Corners run anticlockwise from the upper right, each taking up the quarter turn
            // where the one before ended, so the points form one outline.
            var center = new Vector2(corner is 0 or 3 ? x + width - radius : x + radius, corner < 2 ? y + height - radius : y + radius);
            for (var i = 0; i <= 8; i++)
            {
                var (sin, cos) = MathF.SinCos((corner + i / 8f) * MathF.PI / 2);
                points.Add(center + new Vector2(cos, sin) * radius);
            }
        }
        return points.ToArray();
    }

    private static Vector2[] Star(Vector2 center, float outer, float inner, int count)
    {
        var points = new Vector2[count * 2];
        for (var i = 0; i < points.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / count);
            // Sine before cosine puts the first tip straight up. Tips and notches alternate: a
            // count of 5 gives 10 points, 36 degrees apart.
            points[i] = center + new Vector2(sin, cos) * (i % 2 == 0 ? outer : inner);
        }
        return points;
    }

    /// <summary>A line through all points without corners.</summary>
    private static Vector2[] Smooth(Vector2[] points, bool closed)
    {
        var count = points.Length;
        var curve = new List<Vector2>();
        for (var i = 0; i < (closed ? count : count - 1); i++)
        {
            var (before, from, to, after) = (At(i - 1), At(i), At(i + 1), At(i + 2));
            for (var step = 0; step < Steps; step++)
            {
                var t = step / (float)Steps;
                // A Catmull-Rom spline: it leaves "from" at t = 0 and heads for "to", with the
                // outer two points setting the slope at the ends.
                curve.Add(0.5f * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * t * t + (3 * from - before - 3 * to + after) * t * t * t));
            }
        }
        // t stops at 0.9, so each piece leaves its end to the next one; an open curve has no next
        // one. Three points give 21.
        if (!closed)
            curve.Add(points[^1]);
        return curve.ToArray();

        // A closed curve takes its neighbours from around the end, an open one repeats its end
        // points.
        Vector2 At(int index) => closed ? points[(index + count) % count] : points[Math.Clamp(index, 0, count - 1)];
    }

    /// <summary>One rod with round ends for each piece of the line.</summary>
    private static Vector2[][] Line(Vector2[] points, float width, bool closed)
    {
        var rods = new Vector2[closed ? points.Length : points.Length - 1][];
        for (var i = 0; i < rods.Length; i++)
        {
            // The wrap to the first point happens only for a closed line.
            var (from, to) = (points[i], points[(i + 1) % points.Length]);
            var angle = MathF.Atan2(to.Y - from.Y, to.X - from.X);
            var rod = new Vector2[18];
            for (var j = 0; j < rod.Length; j++)
            {
                var isEnd = j >= rod.Length / 2;
                // Nine points go round the back of "from", then nine round the front of "to". The
                // second half repeats the direction in which the first ended, which makes the long
                // side straight. Two equal points give a full circle. Round ends overlap at a bend
                // and close the gap there.
                var (sin, cos) = MathF.SinCos(angle + MathF.PI * ((isEnd ? j - 1 : j) / 8f + 0.5f));
                rod[j] = (isEnd ? to : from) + new Vector2(cos, sin) * width / 2;
            }
            rods[i] = rod;
        }
        return rods;
    }
}
