/*
 * Collects shapes by immediate calls and hands them to a render queue in Render. Lines go straight
 * to a DebugDrawerGl, solids are kept as mesh, material and placement, and labels are only listed,
 * since Render doesn't touch them. All three pile up until Clear, so a caller that draws anew in
 * each frame has to clear first.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Tools.Drawing;

/// <summary>What an editor draws over its scene in one frame: lines, see-through solids and labels.</summary>
public sealed class Gizmos
{
    private const int CircleSegments = 20;

    private static readonly Mesh Ball = Shape.Ball(1).ToMesh();
    private static readonly Mesh QuadMesh = Grounds.Sheet();

    /// <summary>
    /// One material for each colour, made by Solid at first use. Clear leaves them, so that the
    /// next frame takes them again instead of making new ones.
    /// </summary>
    private readonly Dictionary<Color, Material> _materials = [];
    private readonly List<(Mesh Mesh, Material Material, Matrix Place)> _solids = [];

    public DebugDrawerGl Lines { get; } = new();

    public List<(Vector3 At, string Text, Color Color, Sprite? Background)> Labels { get; } = [];

    public int SolidCount => _solids.Count;

    public void Clear()
    {
        Lines.Clear();
        Labels.Clear();
        _solids.Clear();
    }

    public void Line(Vector3 from, Vector3 to, Color color) => Lines.DrawLine(from, to, color);

    public void Circle(Vector3 at, float radius, Color color) => Lines.DrawCircle(at, radius, color, CircleSegments);

    public void WireSphere(Vector3 at, float radius, Color color)
    {
        Circle(at, radius, color);
        // Circle has drawn the level ring; these two stand upright, one along x and one along z.
        foreach (var across in (ReadOnlySpan<Vector3>)[Vector3.UnitX, Vector3.UnitZ])
        {
            Lines.GlBegin(DebugDrawerGl.GlMode.LineStrip);
            Lines.GlColor(color);
            // The end is included: 21 vertices make 20 lines of 18 degrees each, and the last
            // vertex comes back to the first to close the ring. GlBegin forgets the open vertex,
            // so the two rings are not joined.
            for (var i = 0; i <= CircleSegments; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / CircleSegments);
                Lines.GlVertex(at + radius * (cos * across + sin * Vector3.UnitY));
            }
        }
    }

    /// <summary>The edges of a box around a point. One without a height is a rectangle.</summary>
    public void WireBox(Vector3 at, Quaternion rotation, Vector3 size, Color color)
    {
        var (x, z) = (Vector3.Transform(Vector3.UnitX * size.X / 2, rotation), Vector3.Transform(Vector3.UnitZ * size.Z / 2, rotation));
        var up = Vector3.Transform(Vector3.UnitY * size.Y / 2, rotation);
        ReadOnlySpan<Vector3> corners = [-x - z, x - z, x + z, z - x];
        for (var i = 0; i < corners.Length; i++)
        {
            var (corner, next) = (at + corners[i], at + corners[(i + 1) % corners.Length]);
            Line(corner - up, next - up, color);
            // Without a height, up is zero: the upper edges would lie on the lower ones and the
            // uprights would have no length. So a flat box takes 4 lines and a full one 12.
            if (size.Y == 0)
                continue;
            Line(corner + up, next + up, color);
            Line(corner - up, corner + up, color);
        }
    }

    public void Sphere(Vector3 at, float radius, Color color) => Solid(Ball, Matrix.Place(at, Quaternion.Identity, new Vector3(radius)), color);

    /// <summary>A filled rectangle on the ground.</summary>
    public void Area(Vector3 at, Quaternion rotation, Vector3 size, Color color) => Solid(QuadMesh, Matrix.Place(at, rotation, size), color);

    public void Label(Vector3 at, string text, Color color, Sprite? background = null) => Labels.Add((at, text, color, background));

    public void Render(RenderQueue queue)
    {
        // Solids are queued in the order in which they were added, and the lines after them.
        foreach (var (mesh, material, place) in _solids)
            queue.Add(mesh, 0, material, place);
        Lines.RenderToGlContext(queue);
    }

    private void Solid(Mesh mesh, Matrix place, Color color)
    {
        if (!_materials.TryGetValue(color, out var material))
            _materials.Add(color, material = new Material("unlit") { Blending = Blending.Alpha, DoubleSided = true, IgnoresDepth = true, Color = color });
        _solids.Add((mesh, material, place));
    }
}
