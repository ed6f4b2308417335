/*
 * Turns the trees of all canvases into one DrawList per call of Build. Visit walks down from each
 * canvas owner and hands on the scale, the opacity and the clip area, each narrowed by the node it
 * passes. Draw fetches a graphic's mesh, moves its vertices to screen pixels and adds them to the
 * list. Fetching a mesh may put letters into the atlas, which can restart it in the middle of a
 * pass.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>Collects the triangles of all canvases in drawing order: parents before children, first children first.</summary>
internal sealed class DrawListBuilder(GlyphAtlas atlas)
{
    /// <summary>With fewer pixels of its own to one of the screen, a picture of half the size would look different.</summary>
    private const float LeastShrinking = 1.9f;

    /// <summary>
    /// Cleared and filled again by each Build, so a returned list holds only until the next one.
    /// </summary>
    private readonly DrawList _list = new();

    public DrawList Build(List<Canvas> canvases)
    {
        var version = atlas.Version;
        Collect(canvases);
        // Vertices collected before the restart point to cells that are gone. In the second pass
        // MeshFor sees the new version and builds those meshes again.
        if (atlas.Version != version)
            Collect(canvases);
        return _list;
    }

    private void Collect(List<Canvas> canvases)
    {
        _list.Clear();
        foreach (var canvas in canvases)
            Visit(canvas.Owner, canvas.Scale, 1, 1, null);
    }

    // Words stay readable on a control that is switched off. Dark ones keep all their strength: they would vanish into its faded ground.
    private void Visit(SceneObject node, float scale, float alpha, float dim, Area? clip)
    {
        // The children are left out too, whatever their own state.
        if (!node.ActiveSelf || node.Transform is not Rect rect)
            return;
        var parts = rect.Parts;
        if (parts.CanvasGroup is { Enabled: true } group)
            alpha *= group.Alpha;
        // Kept apart from alpha because DimmingOf weakens it for texts, while a group's alpha
        // fades everything alike.
        if (parts.Control is { Interactable: false } control)
            dim *= control.DisabledAlpha;
        if (alpha * dim <= 0)
            return;
        if (parts.Graphic is { Enabled: true } graphic)
            Draw(graphic, rect, scale, alpha * DimmingOf(graphic, dim), clip);
        // The mask's own graphic is already drawn, so the mask clips only the children. Nested
        // masks can only narrow the area.
        if (parts.Mask is { Enabled: true } mask)
        {
            var slack = new Vector2(mask.Slack * scale);
            var area = rect.ScreenArea();
            area = new Area(area.Min - slack, area.Size + 2 * slack);
            clip = clip is { } outer ? outer.Clip(area) : area;
            if (clip.Value.IsEmpty)
                return;
        }
        for (var i = 0; i < node.Children.Count; i++)
            Visit(node.Children[i], scale, alpha, dim, clip);
    }

    /// <summary>
    /// The root lies nearer to 1: at a dim of 0.25 a text keeps 0.5.
    /// </summary>
    private static float DimmingOf(Graphic graphic, float dim) => graphic switch
    {
        Text { Color: { R: < 0.25f, G: < 0.25f } } => 1,
        Text => MathF.Sqrt(dim),
        _ => dim,
    };

    private void Draw(Graphic graphic, Rect rect, float scale, float alpha, Area? clip)
    {
        var mesh = graphic.MeshFor(scale);
        if (mesh.Count == 0 || graphic.Color.A <= 0)
            return;
        var rows = rect.World.Transposed;
        var (x, y, origin) = (new Vector2(rows.M11, rows.M12), new Vector2(rows.M21, rows.M22), new Vector2(rows.M41, rows.M42));
        if (!IsVisible(mesh.Bounds, x, y, origin, clip))
            return;
        var straight = x.Y == 0 && y.X == 0;
        // Shifts the mesh so that its pixel origin falls on a whole pixel: 10.3 becomes 10 and
        // everything moves by -0.3. Turned or otherwise scaled meshes stay where they are, as
        // their pixels don't match those of the screen anyway.
        if (mesh.PixelOrigin is { } pixel && straight && MathF.Abs(x.X - scale) < 1e-4f)
        {
            var point = origin + pixel * new Vector2(x.X, y.Y);
            origin += new Vector2(MathF.Round(point.X), MathF.Round(point.Y)) - point;
        }
        // 256 stands for full strength, so that the shift by 8 in Fade gives back 255 for 255; 128
        // gives 127. More than 256 would overflow the alpha byte.
        var fade = (uint)MathF.Round(Math.Min(alpha, 1) * 256);
        for (var i = 0; i < mesh.Parts.Count; i++)
        {
            var first = mesh.Parts[i].First;
            var end = i + 1 < mesh.Parts.Count ? mesh.Parts[i + 1].First : mesh.Count;
            if (end == first)
                continue;
            // The atlas texture is read only now, after MeshFor, because a growing atlas replaces
            // it.
            var target = _list.Add(end - first, mesh.Parts[i].Texture ?? atlas.Texture, graphic.Material, clip);
            var source = mesh.Vertices[first..end];
            for (var v = 0; v < source.Length; v++)
            {
                var (position, uv, color) = source[v];
                target[v] = new UiVertex(origin + x * position.X + y * position.Y, uv, Fade(color, fade));
            }
            if (mesh.Parts[i].Texture is { IsHalved: true } picture && IsLarge(target, picture))
                picture.IsShownLarge = true;
        }
    }

    private static bool IsLarge(ReadOnlySpan<UiVertex> corners, Texture picture)
    {
        // Compares the first edge in texture pixels with its length on the screen. 200 pixels
        // shown across 100 aren't large (200 against 190), across 110 they are (200 against 209).
        var own = (corners[1].Uv - corners[0].Uv) * new Vector2(picture.Width, picture.Height);
        return own.LengthSquared() < LeastShrinking * LeastShrinking * (corners[1].Position - corners[0].Position).LengthSquared();
    }

    private static uint Fade(uint color, uint fade) => (color & 0xffffff) | ((color >> 24) * fade >> 8) << 24;

    private static bool IsVisible(Area bounds, Vector2 x, Vector2 y, Vector2 origin, Area? clip)
    {
        if (clip is not { } area)
            return true;
        // Tests the upright box around the transformed bounds, so a turned mesh may pass though it
        // lies just outside. Without a clip area nothing is sorted out.
        var center = origin + x * bounds.Center.X + y * bounds.Center.Y;
        var reach = (Vector2.Abs(x) * bounds.Size.X + Vector2.Abs(y) * bounds.Size.Y) / 2;
        return center.X + reach.X >= area.Min.X && center.X - reach.X <= area.Max.X
            && center.Y + reach.Y >= area.Min.Y && center.Y - reach.Y <= area.Max.Y;
    }
}
