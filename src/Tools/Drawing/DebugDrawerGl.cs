using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Tools.Drawing;

/// <summary>
/// Lines for developers over the scene, in metres of the world. They are recorded until <see cref="Clear"/>, and drawn in each frame by
/// <see cref="DebugDrawerGlRenderer"/>.
/// </summary>
public sealed class DebugDrawerGl
{
    /// <summary>The breadth of a line at a distance of one metre.</summary>
    private const float Breadth = 0.002f;

    private const int CornersOfLine = 6;

    private static readonly Material Plain =
        new("unlit") { Blending = Blending.Alpha, DoubleSided = true, IgnoresDepth = true, IsUnordered = true };

    private readonly List<(Vector3 From, Vector3 To, uint Color)> _lines = [];
    private GlMode _mode;
    private uint _color;
    private Vector3? _open;

    /// <summary>What a begun primitive makes of its vertices.</summary>
    public enum GlMode
    {
        Lines = 1,
        LineStrip = 2,
    }

    /// <summary>By <see cref="PresetLine"/>.</summary>
    public static IReadOnlyList<Color> PresetColors { get; } =
    [
        new(1, 0, 0), new(0, 1, 0), new(0, 0, 1), new(0, 1, 1), new(1, 0.92156863f, 0.015686275f), new(1, 0, 1), Color.White, Color.Black,
        new(0.5f, 0.5f, 0.5f),
    ];

    public int LineCount => _lines.Count;

    /// <summary>From white for nothing over blue and red to magenta for more than all.</summary>
    public static PresetLine GetLineColorByValue(int percentage) => percentage switch
    {
        > 99 => PresetLine.Magenta,
        > 79 => PresetLine.Red,
        > 59 => PresetLine.Yellow,
        > 39 => PresetLine.Green,
        > 19 => PresetLine.Cyan,
        < 1 => PresetLine.White,
        _ => PresetLine.Blue,
    };

    public void Clear()
    {
        _lines.Clear();
        _open = null;
    }

    public void GlBegin(GlMode mode) => (_mode, _open) = (mode, null);

    public void GlColor(Color color) => _color = color.Packed;

    public void GlVertex(Vector3 at)
    {
        if (_open is not { } from)
        {
            _open = at;
            return;
        }

        _lines.Add((from, at, _color));
        _open = _mode == GlMode.LineStrip ? at : null;
    }

    public void DrawLine(Vector3 a, Vector3 b, Color color) => Draw(GlMode.Lines, color, a, b);

    public void DrawPresetLine(Vector3 a, Vector3 b, PresetLine preset) => DrawLine(a, b, PresetColors[(int)preset]);

    public void DrawPresetLineStrip(ReadOnlySpan<Vector3> points, PresetLine preset) =>
        Draw(GlMode.LineStrip, PresetColors[(int)preset], points);

    /// <summary>The same, back to the first point.</summary>
    public void DrawPresetLineLoop(ReadOnlySpan<Vector3> points, PresetLine preset)
    {
        DrawPresetLineStrip(points, preset);
        if (points.Length > 0)
            GlVertex(points[0]);
    }

    /// <summary>A level rectangle around a point; the size is its x and z.</summary>
    public void DrawRect(Vector3 c, Vector2 size, Color color)
    {
        var (x, z) = (new Vector3(size.X / 2, 0, 0), new Vector3(0, 0, size.Y / 2));
        Draw(GlMode.LineStrip, color, c - x - z, c + x - z, c + x + z, c - x + z, c - x - z);
    }

    public void DrawQuad(Vector3 c, float size, Color color) => DrawRect(c, new Vector2(size), color);

    /// <summary>A level circle.</summary>
    public void DrawCircle(Vector3 c, float r, Color color, int segments)
    {
        GlBegin(GlMode.LineStrip);
        GlColor(color);
        for (var i = 0; i < segments; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / segments);
            GlVertex(c + r * new Vector3(cos, 0, sin));
        }

        GlVertex(c + new Vector3(r, 0, 0));
    }

    /// <summary>Puts the lines into a camera's picture, equally broad at any distance.</summary>
    public void RenderToGlContext(RenderQueue queue)
    {
        if (_lines.Count == 0)
            return;

        var corners = queue.AddTriangles(_lines.Count * CornersOfLine, Plain, queue.Eye);
        for (var i = 0; i < _lines.Count; i++)
        {
            var (from, to, color) = _lines[i];
            var aside = Vector3.Cross(to - from, from - queue.Eye);
            aside = aside.LengthSquared() < 1e-12f ? queue.Right : Vector3.Normalize(aside);
            var (near, far) = (aside * Vector3.Distance(from, queue.Eye) * Breadth / 2, aside * Vector3.Distance(to, queue.Eye) * Breadth / 2);
            var (a, b, c, d) = (Corner(from - near, color), Corner(to - far, color), Corner(to + far, color), Corner(from + near, color));
            ReadOnlySpan<Vertex> quad = [a, b, c, a, c, d];
            quad.CopyTo(corners[(i * CornersOfLine)..]);
        }
    }

    private static Vertex Corner(Vector3 at, uint color) => new(at, Vector3.UnitY, Vector2.Zero, color);

    private void Draw(GlMode mode, Color color, params ReadOnlySpan<Vector3> points)
    {
        GlBegin(mode);
        GlColor(color);
        foreach (var point in points)
            GlVertex(point);
    }
}
