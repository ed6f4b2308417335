using System.Numerics;
using Murvel.Platform.Mathematics;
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

    private const int Strips = 9;
    private const int Commands = Strips + 2 * 9;

    /// <summary>Metres. A line of the mesh is as broad from afar as near by.</summary>
    private const float VboBreadth = 0.03f;

    private static readonly Material Plain =
        new("unlit") { Blending = Blending.Alpha, DoubleSided = true, IgnoresDepth = true, IsUnordered = true };

    /// <summary>Drawn one list after the other: single lines by preset, then each preset's strips and loops, then the commands.</summary>
    private readonly List<Line>[] _layers = [.. Enumerable.Range(0, Commands + 1).Select(static _ => new List<Line>())];
    private GlMode _mode;
    private uint _color;
    private (Vector3 At, uint Color)? _open;
    private readonly List<Vertex> _vboLinesVertices = [];
    private readonly List<int> _vboLinesIndices = [];
    private Mesh? _vboLinesMesh;
    private bool _vboLinesDirty;

    private readonly record struct Line(Vector3 From, Vector3 To, uint Color, uint EndColor);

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

    /// <summary>While it is false nothing is drawn; what is recorded stays.</summary>
    public static bool GloballyIsEnabledForRender { get; private set; } = true;

    public int LineCount => _layers.Sum(static layer => layer.Count) + _vboLinesVertices.Count / 8;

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

    public static void SetActive(bool enable) => GloballyIsEnabledForRender = enable;

    public void Clear()
    {
        Array.ForEach(_layers, static layer => layer.Clear());
        _open = null;
        _vboLinesVertices.Clear();
        _vboLinesIndices.Clear();
        _vboLinesDirty = true;
    }

    public void GlBegin(GlMode mode) => (_mode, _open) = (mode, null);

    public void GlColor(Color color) => _color = color.Packed;

    public void GlVertex(Vector3 at)
    {
        if (_open is not { } from)
        {
            _open = (at, _color);
            return;
        }

        _layers[Commands].Add(new Line(from.At, at, from.Color, _color));
        _open = _mode == GlMode.LineStrip ? (at, _color) : null;
    }

    public void DrawLine(Vector3 a, Vector3 b, Color color) => Draw(GlMode.Lines, color, a, b);

    public void DrawPresetLine(Vector3 a, Vector3 b, PresetLine preset) => AddPreset((int)preset, a, b, preset);

    public void DrawPresetLineStrip(ReadOnlySpan<Vector3> points, PresetLine preset)
    {
        for (var i = 1; i < points.Length; i++)
            AddPreset(Strips + 2 * (int)preset, points[i - 1], points[i], preset);
    }

    /// <summary>The same, back to the first point.</summary>
    public void DrawPresetLineLoop(ReadOnlySpan<Vector3> points, PresetLine preset)
    {
        for (var i = 0; i < points.Length; i++)
            AddPreset(Strips + 2 * (int)preset + 1, points[i], points[(i + 1) % points.Length], preset);
    }

    /// <summary>A level rectangle around a point; the size is its x and z.</summary>
    public void DrawRect(Vector3 c, Vector2 size, Color color)
    {
        var (x, z) = (new Vector3(size.X / 2, 0, 0), new Vector3(0, 0, size.Y / 2));
        Draw(GlMode.LineStrip, color, c - x - z, c + x - z, c + x + z, c - x + z, c - x - z);
    }

    public void DrawRect(Vector3 c, Vector2 size, PresetLine preset) => DrawRect(c, size, ColorOf(preset));

    public void DrawQuad(Vector3 c, float size, Color color) => DrawRect(c, new Vector2(size), color);

    public void DrawQuad(Vector3 c, float size, PresetLine preset) => DrawQuad(c, size, ColorOf(preset));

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

    public void DrawCircle(Vector3 c, float r, PresetLine preset, int segments) => DrawCircle(c, r, ColorOf(preset), segments);

    /// <summary>A line that goes to the graphics card once: for thousands that stay as they are.</summary>
    public void DrawVboLine(Vector3 a, Vector3 b, Color color)
    {
        var aside = Vector3.Cross(b - a, Vector3.UnitY);
        aside = aside.LengthSquared() < 1e-12f ? Vector3.UnitX : Vector3.Normalize(aside);
        var above = Vector3.Cross(b - a, aside);
        DrawVboStrip(a, b, aside * VboBreadth / 2, color.Packed);
        DrawVboStrip(a, b, (above.LengthSquared() < 1e-12f ? Vector3.UnitY : Vector3.Normalize(above)) * VboBreadth / 2, color.Packed);
    }

    public void DrawVboLine(Vector3 a, Vector3 b, PresetLine preset) => DrawVboLine(a, b, ColorOf(preset));

    /// <inheritdoc cref="DrawRect(Vector3, Vector2, Color)"/>
    public void DrawVboRect(Vector3 c, Vector2 size, Color color)
    {
        var (x, z) = (new Vector3(size.X / 2, 0, 0), new Vector3(0, 0, size.Y / 2));
        ReadOnlySpan<Vector3> corners = [c - x - z, c + x - z, c + x + z, c - x + z];
        for (var i = 0; i < corners.Length; i++)
            DrawVboLine(corners[i], corners[(i + 1) % corners.Length], color);
    }

    public void DrawVboQuad(Vector3 c, float size, Color color) => DrawVboRect(c, new Vector2(size), color);

    /// <summary>Puts the lines into a camera's picture, equally broad at any distance but for those of the mesh.</summary>
    public void RenderToGlContext(RenderQueue queue)
    {
        if (!GloballyIsEnabledForRender)
            return;

        DrawLines(queue, _layers.Sum(static layer => layer.Count));
        DrawMesh(queue);
    }

    private static Color ColorOf(PresetLine preset) => PresetColors[(int)preset];

    private void AddPreset(int layer, Vector3 a, Vector3 b, PresetLine preset)
    {
        var color = ColorOf(preset).Packed;
        _layers[layer].Add(new Line(a, b, color, color));
    }

    private void DrawLines(RenderQueue queue, int count)
    {
        if (count == 0)
            return;

        var corners = queue.AddTriangles(count * CornersOfLine, Plain, queue.Eye);
        var i = 0;
        foreach (var (from, to, color, endColor) in _layers.SelectMany(static layer => layer))
        {
            var aside = Vector3.Cross(to - from, from - queue.Eye);
            aside = aside.LengthSquared() < 1e-12f ? queue.Right : Vector3.Normalize(aside);
            var (near, far) = (aside * Vector3.Distance(from, queue.Eye) * Breadth / 2, aside * Vector3.Distance(to, queue.Eye) * Breadth / 2);
            var (a, b, c, d) = (Corner(from - near, color), Corner(to - far, endColor), Corner(to + far, endColor), Corner(from + near, color));
            ReadOnlySpan<Vertex> quad = [a, b, c, a, c, d];
            quad.CopyTo(corners[(i++ * CornersOfLine)..]);
        }
    }

    private void DrawMesh(RenderQueue queue)
    {
        if (_vboLinesDirty)
        {
            _vboLinesMesh ??= new Mesh([], []);
            _vboLinesMesh.Replace([.. _vboLinesVertices], [.. _vboLinesIndices]);
            _vboLinesDirty = false;
        }

        if (_vboLinesMesh is { Indices.Length: > 0 } mesh)
            queue.Add(mesh, 0, Plain, Matrix.Identity);
    }

    private void DrawVboStrip(Vector3 a, Vector3 b, Vector3 aside, uint color)
    {
        var first = _vboLinesVertices.Count;
        _vboLinesVertices.AddRange([Corner(a - aside, color), Corner(b - aside, color), Corner(b + aside, color), Corner(a + aside, color)]);
        _vboLinesIndices.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        _vboLinesDirty = true;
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
