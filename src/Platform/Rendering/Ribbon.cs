/*
 * Builds a strip of triangles in the queue, two for each stretch between neighbouring points, with
 * borders that Edges sets half a width to either side, across both the band and the line of sight.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Murvel.Platform.Meshes;

namespace Murvel.Platform.Rendering;

/// <summary>A band through points that shows its broad side to the camera.</summary>
internal static class Ribbon
{
    public static void Draw(RenderQueue queue, Material? material, List<(Vector3 At, float Width, Color Color)> points)
    {
        if (points.Count < 2)
            return;
        var knots = CollectionsMarshal.AsSpan(points);
        // The middle point stands for the whole band when the queue sorts by distance.
        var corners = queue.AddTriangles((knots.Length - 1) * 6, material, knots[knots.Length / 2].At);
        var (before, after) = Edges(queue, knots, 0);
        for (var i = 1; i < knots.Length; i++)
        {
            var (left, right) = Edges(queue, knots, i);
            // The texture runs by point number, not by length: of five points, the second stretch
            // covers 0.25 to 0.5.
            var (from, to) = ((i - 1f) / (knots.Length - 1), (float)i / (knots.Length - 1));
            var a = new Vertex(before, Vector3.UnitY, new Vector2(from, 1), knots[i - 1].Color.Packed);
            var b = new Vertex(left, Vector3.UnitY, new Vector2(to, 1), knots[i].Color.Packed);
            var c = new Vertex(right, Vector3.UnitY, new Vector2(to, 0), knots[i].Color.Packed);
            var d = new Vertex(after, Vector3.UnitY, new Vector2(from, 0), knots[i - 1].Color.Packed);
            ReadOnlySpan<Vertex> pair = [a, b, c, a, c, d];
            pair.CopyTo(corners[((i - 1) * 6)..]);
            (before, after) = (left, right);
        }
    }

    private static (Vector3 Left, Vector3 Right) Edges(RenderQueue queue, Span<(Vector3 At, float Width, Color Color)> knots, int index)
    {
        var (at, width, _) = knots[index];
        var along = knots[Math.Min(index + 1, knots.Length - 1)].At - knots[Math.Max(index - 1, 0)].At;
        var aside = Vector3.Cross(along, at - queue.Eye);
        // Where neighbours coincide or the band points at the eye, the cross product is near zero
        // and can't be normalized.
        aside = aside.LengthSquared() < 1e-12f ? queue.Up : Vector3.Normalize(aside);
        return (at + aside * width / 2, at - aside * width / 2);
    }
}
