/*
 * Makes the basic solids, each as a new Shape with white faces. Box, Lathe, Tube and Loft lay out
 * rings of points and leave the rest to Stack, which joins neighbouring rings through Join and
 * shuts the two ends through Close; Band, Ball, Extrude and Leaf set their own faces. The order of
 * points decides which way a face looks, so rings must all run the same way round and follow each
 * other from the lower to the upper end. Faces that meet use the same point index, which keeps a
 * solid whole when its points are moved.
 */
using System.Numerics;

namespace Murvel.Platform.Meshes;

public sealed partial class Shape
{
    /// <summary>Stands on the origin. A bevel cuts its upright edges and its upper ones.</summary>
    public static Shape Box(float width, float height, float depth, float bevel = 0)
    {
        var (x, z) = (width / 2, depth / 2);
        // Without a bevel four points per ring are enough, and Close makes each end a single quad.
        if (bevel <= 0)
            return Stack([Ring(x, 0, z), Ring(x, height, z)]);
        // The third ring is drawn in by the bevel, which gives the slanted upper edge. The bevel
        // must stay below the height and below a quarter of width and depth, or the points of the
        // top cross over.
        return Stack([Corners(x, 0, z), Corners(x, height - bevel, z), Corners(x - bevel, height, z - bevel)]);

        // Runs the same way round as Circle, from z towards x, because Join relies on it for walls
        // that face outwards.
        static Vector3[] Ring(float x, float y, float z) => [new(-x, y, -z), new(-x, y, z), new(x, y, z), new(x, y, -z)];

        Vector3[] Corners(float x, float y, float z) =>
        [
            new(-x, y, -z + bevel), new(-x, y, z - bevel), new(-x + bevel, y, z), new(x - bevel, y, z),
            new(x, y, z - bevel), new(x, y, -z + bevel), new(x - bevel, y, -z), new(-x + bevel, y, -z),
        ];
    }

    /// <summary>A profile turned about the y axis: radius and height from the lower to the upper end.</summary>
    public static Shape Lathe(int sides, params ReadOnlySpan<(float Radius, float Height)> profile)
    {
        // A radius of 0 makes a tip, and two points at one height make a flat step. The radius
        // reaches to the corners; with six sides the flats are only 0.87 of it from the axis.
        var rings = new Vector3[profile.Length][];
        for (var i = 0; i < profile.Length; i++)
            rings[i] = Circle(sides, new Vector3(0, profile[i].Height, 0), profile[i].Radius, Vector3.UnitX, Vector3.UnitZ);
        return Stack(rings);
    }

    /// <summary>A closed profile turned about the y axis, which leaves a hole in the middle: up the outside, down the inside.</summary>
    public static Shape Band(int sides, params ReadOnlySpan<(float Radius, float Height)> profile)
    {
        // Stack would close the first and last ring with lids, so the rings are joined here
        // instead.
        var shape = new Shape();
        var rings = new int[profile.Length][];
        for (var i = 0; i < rings.Length; i++)
        {
            var circle = Circle(sides, Vector3.UnitY * profile[i].Height, profile[i].Radius, Vector3.UnitX, Vector3.UnitZ);
            rings[i] = Array.ConvertAll(circle, shape.Point);
        }
        // The last ring joins the first again: four profile points give the walls 0-1, 1-2, 2-3
        // and 3-0.
        for (var i = 0; i < rings.Length; i++)
            shape.Join(rings[i], rings[(i + 1) % rings.Length]);
        return shape;
    }

    public static Shape Cylinder(int sides, float radius, float height) => Lathe(sides, (radius, 0), (radius, height));

    /// <summary>
    /// The upper ring has no radius, so Stack makes it one point and the walls become triangles.
    /// </summary>
    public static Shape Cone(int sides, float radius, float height) => Lathe(sides, (radius, 0), (0, height));

    /// <summary>A round rod along points that each have a radius.</summary>
    public static Shape Tube(int sides, params ReadOnlySpan<(Vector3 At, float Radius)> path)
    {
        var rings = new Vector3[path.Length][];
        var right = Vector3.Zero;
        for (var i = 0; i < path.Length; i++)
        {
            // The direction runs from the point before to the point after, so a ring at a bend
            // stands halfway between both parts. At the ends the point itself stands in. These two
            // points must differ, or Normalize yields NaN.
            var along = Vector3.Normalize(path[Math.Min(i + 1, path.Length - 1)].At - path[Math.Max(i - 1, 0)].At);
            // Each ring keeps the last one's direction as far as it can: the rod doesn't twist.
            var aside = right == default ? (MathF.Abs(along.X) < 0.9f ? Vector3.UnitX : Vector3.UnitZ) : right;
            // Takes away the part that lies along the rod, which leaves a direction square to it.
            // The first ring starts from x, or from z where the rod runs nearly along x and too
            // little would remain.
            right = Vector3.Normalize(aside - along * Vector3.Dot(aside, along));
            // For a rod along y with right along x this cross product is z, the same arrangement
            // as in Lathe, so the walls face outwards.
            rings[i] = Circle(sides, path[i].At, path[i].Radius, right, Vector3.Cross(right, along));
        }
        return Stack(rings);
    }

    /// <summary>A body through oval sections along an axis: where each lies, half its width (along x) and half its depth.</summary>
    public static Shape Loft(int sides, Vector3 along, params ReadOnlySpan<(Vector3 At, float Width, float Depth)> sections)
    {
        var rings = new Vector3[sections.Length][];
        for (var i = 0; i < sections.Length; i++)
        {
            var (at, width, depth) = sections[i];
            // The radius is 1 because the two axes carry the sizes. Along y the depth lies on z.
            // The axis should have length 1 and no x part, or the depth comes out wrong.
            rings[i] = Circle(sides, at, 1, Vector3.UnitX * width, Vector3.Cross(Vector3.UnitX, along) * depth);
        }
        return Stack(rings);
    }

    /// <summary>Made of 20, 80, 320 … triangles of about the same size, around the origin.</summary>
    public static Shape Ball(float radius, int detail = 1)
    {
        var shape = new Shape();
        // The golden ratio: with it the twelve points below are the corners of a regular
        // icosahedron. Their order matters, as the triangles name them by index.
        var t = (1 + MathF.Sqrt(5)) / 2;
        foreach (var (x, y, z) in ((float, float, float)[])[(-1, t, 0), (1, t, 0), (-1, -t, 0), (1, -t, 0), (0, -1, t), (0, 1, t), (0, -1, -t),
            (0, 1, -t), (t, 0, -1), (t, 0, 1), (-t, 0, -1), (-t, 0, 1)])
            shape.Point(Vector3.Normalize(new Vector3(x, y, z)));
        foreach (var (a, b, c) in ((int, int, int)[])[
            (0, 11, 5), (0, 5, 1), (0, 1, 7), (0, 7, 10), (0, 10, 11), (1, 5, 9), (5, 11, 4), (11, 10, 2), (10, 7, 6), (7, 1, 8),
            (3, 9, 4), (3, 4, 2), (3, 2, 6), (3, 6, 8), (3, 8, 9), (4, 9, 5), (2, 4, 11), (6, 2, 10), (8, 6, 7), (9, 8, 1)])
            shape.Triangle(a, b, c);
        // Each round makes four triangles of one and pushes the new points out to radius 1, so
        // Scale has to wait until afterwards. No rounds leave 20 triangles, one gives 80, two give
        // 320.
        for (var i = 0; i < detail; i++)
            shape.Subdivide(Vector3.Normalize);
        return shape.FacingOut().Scale(radius);
    }

    /// <summary>A flat outline made thick along z, centred on z = 0. Its points run clockwise, seen from the front.</summary>
    /// <param name="bevel">How far the faces are drawn in: more than nothing gives edges that catch the light.</param>
    public static Shape Extrude(ReadOnlySpan<Vector2> outline, float thickness, float bevel = 0)
    {
        var shape = new Shape();
        var count = outline.Length;
        var center = Vector2.Zero;
        foreach (var point in outline)
            center += point / count;
        // A bevel needs four rings: a drawn-in face at each end and the full outline twice between
        // them.
        var rings = bevel > 0 ? 4 : 2;
        for (var ring = 0; ring < rings; ring++)
        {
            var isFace = bevel > 0 && ring is 0 or 3;
            // A thickness of 0.05 with a bevel of 0.01 puts the rings at -0.025, -0.015, 0.015 and
            // 0.025. The bevel must be less than half the thickness, or the middle rings change
            // places.
            var z = (ring < rings / 2 ? -1 : 1) * (isFace || bevel <= 0 ? thickness / 2 : thickness / 2 - bevel);
            foreach (var point in outline)
            {
                // Points from the outline towards its middle, in spite of the name. A face point
                // moves that way by the bevel, but by 0.9 of the distance at most, so that it
                // can't pass the middle; the 1e-4 prevents a division by zero.
                var away = center - point;
                var drawnIn = isFace ? point + away * Math.Min(0.9f, bevel / Math.Max(away.Length(), 1e-4f)) : point;
                shape.Point(new Vector3(drawnIn, z));
            }
        }
        for (var ring = 0; ring < rings - 1; ring++)
        {
            for (var i = 0; i < count; i++)
            {
                var next = (i + 1) % count;
                // Point i of a ring has the index ring * count + i. With five points, ring 1 and i
                // = 4 give the quad 5, 9, 14, 10.
                shape.Quad(ring * count + next, ring * count + i, (ring + 1) * count + i, (ring + 1) * count + next);
            }
        }
        foreach (var (a, b, c) in Outline.Triangulate(outline))
        {
            shape.Triangle(a, b, c);
            // The last ring takes the same triangles with two corners swapped, so that it looks
            // the opposite way from the first.
            shape.Triangle((rings - 1) * count + a, (rings - 1) * count + c, (rings - 1) * count + b);
        }
        return shape;
    }

    /// <summary>A thin leaf or blade along points, seen from both sides.</summary>
    public static Shape Leaf(params ReadOnlySpan<(Vector3 At, float Width)> spine)
    {
        var shape = new Shape();
        for (var i = 0; i < spine.Length; i++)
        {
            var half = new Vector3(spine[i].Width / 2, 0, 0);
            shape.Point(spine[i].At - half);
            shape.Point(spine[i].At + half);
        }
        for (var i = 0; i < spine.Length - 1; i++)
        {
            var at = i * 2;
            shape.Quad(at, at + 2, at + 3, at + 1);
            // The same quad in reverse order, for the other side. It must directly follow its
            // front, because LitFromAbove compares a face only with the last one it kept.
            shape.Quad(at + 1, at + 3, at + 2, at);
        }
        return shape;
    }

    /// <summary>Walls between rings of equally many points, closed at both ends.</summary>
    private static Shape Stack(Vector3[][] rings)
    {
        var shape = new Shape();
        var ids = new int[rings.Length][];
        for (var i = 0; i < rings.Length; i++)
        {
            // A ring whose points all coincide becomes one point with its index repeated. Join and
            // Close recognise a tip by equal indices, not by position.
            var isTip = rings[i].All(point => Vector3.DistanceSquared(point, rings[i][0]) < 1e-12f);
            var tip = isTip ? shape.Point(rings[i][0]) : -1;
            ids[i] = rings[i].Select(point => isTip ? tip : shape.Point(point)).ToArray();
        }
        for (var i = 0; i < rings.Length - 1; i++)
            shape.Join(ids[i], ids[i + 1]);
        shape.Close(ids[0], lower: true);
        shape.Close(ids[^1], lower: false);
        return shape;
    }

    /// <summary>
    /// The half step turns a flat side, not a corner, towards forward; four sides thus give a
    /// square in line with the axes.
    /// </summary>
    private static Vector3[] Circle(int sides, Vector3 center, float radius, Vector3 right, Vector3 forward)
    {
        var ring = new Vector3[sides];
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.5f) / sides);
            ring[i] = center + (right * sin + forward * cos) * radius;
        }
        return ring;
    }

    private void Join(int[] lower, int[] upper)
    {
        for (var i = 0; i < lower.Length; i++)
        {
            var next = (i + 1) % lower.Length;
            // At a tip one side of the quad has no length, so a triangle takes its place. All
            // rings must have equally many points, as they are paired by index.
            if (lower[i] == lower[next])
                Triangle(lower[i], upper[next], upper[i]);
            else if (upper[i] == upper[next])
                Triangle(lower[i], lower[next], upper[i]);
            else
                Quad(lower[i], lower[next], upper[next], upper[i]);
        }
    }

    private void Close(int[] ring, bool lower)
    {
        // A tip is closed already. Otherwise the lower end lists its points in reverse, so that it
        // looks down and the upper one up.
        if (ring[0] == ring[1])
            return;
        if (ring.Length == 4)
        {
            if (lower)
                Quad(ring[3], ring[2], ring[1], ring[0]);
            else
                Quad(ring[0], ring[1], ring[2], ring[3]);
            return;
        }
        // Other rings get a fan about a new point in their middle, one triangle for each side.
        var center = Point(ring.Aggregate(Vector3.Zero, (sum, id) => sum + _points[id]) / ring.Length);
        for (var i = 0; i < ring.Length; i++)
        {
            var next = ring[(i + 1) % ring.Length];
            if (lower)
                Triangle(center, next, ring[i]);
            else
                Triangle(center, ring[i], next);
        }
    }

    /// <summary>Cuts every triangle into four; the rule places the new points.</summary>
    private void Subdivide(Func<Vector3, Vector3> rule)
    {
        // Two triangles that share an edge must get the same middle point, or the surface would
        // tear when its points move. The smaller index comes first in the key, since neighbours
        // run along the edge in opposite directions.
        var middles = new Dictionary<(int, int), int>();
        // Works from a copy, because the new triangles go into the list just cleared. Only A, B
        // and C are read and the new faces are white, so this is for triangles not yet painted.
        var old = _faces.ToArray();
        _faces.Clear();
        foreach (var face in old)
        {
            var (ab, bc, ca) = (Middle(face.A, face.B), Middle(face.B, face.C), Middle(face.C, face.A));
            Triangle(face.A, ab, ca);
            Triangle(face.B, bc, ab);
            Triangle(face.C, ca, bc);
            Triangle(ab, bc, ca);
        }

        int Middle(int a, int b)
        {
            var key = a < b ? (a, b) : (b, a);
            if (!middles.TryGetValue(key, out var middle))
                middles[key] = middle = Point(rule((_points[a] + _points[b]) / 2));
            return middle;
        }
    }

    /// <summary>
    /// Looks at the first face only and flips all or none: the faces must already agree with each
    /// other, and the origin must lie inside.
    /// </summary>
    private Shape FacingOut()
    {
        var face = _faces[0];
        return Vector3.Dot(NormalOf(face), CenterOf(face)) < 0 ? Flip() : this;
    }
}
