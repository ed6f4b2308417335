/*
 * Splits a flat outline, which may have dents, into triangles. Triangulate asks FindEar for a
 * corner that can be cut off without touching the rest, records it and drops its point, until
 * three points are left. The tests rest on the sign of Turn, so the points must run clockwise, and
 * there must be at least three.
 */
using System.Numerics;

namespace Murvel.Platform.Meshes;

/// <summary>Flat outlines whose points run clockwise.</summary>
internal static class Outline
{
    /// <summary>Cuts the area within into triangles, clockwise as well, by cutting off one ear after the other.</summary>
    public static List<(int A, int B, int C)> Triangulate(ReadOnlySpan<Vector2> outline)
    {
        var triangles = new List<(int, int, int)>();
        var left = Enumerable.Range(0, outline.Length).ToList();
        while (left.Count > 3)
        {
            var ear = FindEar(outline, left);
            // Recorded before the removal, which shifts the positions behind it. Five points take
            // two rounds and end as three triangles.
            triangles.Add(Corner(left, ear));
            left.RemoveAt(ear);
        }
        triangles.Add((left[0], left[1], left[2]));
        return triangles;
    }

    /// <summary>
    /// Wraps at both ends: with 4 points left, position 0 yields those at 3, 0 and 1.
    /// </summary>
    private static (int, int, int) Corner(List<int> left, int at) =>
        (left[(at + left.Count - 1) % left.Count], left[at], left[(at + 1) % left.Count]);

    private static int FindEar(ReadOnlySpan<Vector2> outline, List<int> left)
    {
        for (var i = 0; i < left.Count; i++)
        {
            var (a, b, c) = Corner(left, i);
            // A corner that turns left or goes straight on is a dent or flat and can't be an ear.
            if (Turn(outline[a], outline[b], outline[c]) >= 0)
                continue;
            var isFree = true;
            foreach (var other in left)
            {
                if (other != a && other != b && other != c && Contains(outline[a], outline[b], outline[c], outline[other]))
                    isFree = false;
            }
            if (isFree)
                return i;
        }
        // Without any ear, as when all points lie on one line, the first corner is cut, so that
        // the list still shrinks and the loop ends.
        return 0;
    }

    /// <summary>
    /// For clockwise triangles only; a point on an edge counts as inside.
    /// </summary>
    private static bool Contains(Vector2 a, Vector2 b, Vector2 c, Vector2 point) =>
        Turn(a, b, point) <= 0 && Turn(b, c, point) <= 0 && Turn(c, a, point) <= 0;

    /// <summary>Negative for a turn to the right.</summary>
    private static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
