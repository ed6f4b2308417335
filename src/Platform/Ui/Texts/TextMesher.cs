/*
 * Adds a quad to the mesh for each visible item in the layout's Shown range, so TextLayout.Place
 * must have set that range and the positions first. Build sends sprites to AddSprite and fetches
 * letters from the atlas at their pixel size. Lean and Paint then change the vertices of the quad
 * just added.
 */
using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Ui;

/// <summary>Turns placed letters into quads that show them pixel by pixel.</summary>
internal static class TextMesher
{
    private const float Slant = 0.2f;

    /// <param name="corner">The text's upper left corner.</param>
    /// <param name="scale">Pixels to a canvas unit.</param>
    public static void Build(
        UiMesh mesh, TextLayout layout, Vector2 corner, GlyphAtlas atlas, float scale, Color color, CornerColors? gradient)
    {
        mesh.PixelOrigin = corner;
        foreach (ref readonly var item in layout.Items[layout.Shown])
        {
            // A tag's colour replaces the text's own but is still multiplied by the text's alpha,
            // so coloured words fade along with the rest.
            var tint = item.Color == 0 ? color : Color.FromPacked(item.Color) * new Color(1, 1, 1, color.A);
            if (item.Sprite is not null)
            {
                AddSprite(mesh, item, corner, color.A);
                continue;
            }
            // Line breaks and zero-width spaces keep the empty glyph that TextParser.Start gave
            // them. Sprites have it too, so they must be handled before this test.
            if (item.Glyph.Index == 0 && item.Glyph.Advance == 0)
                continue;
            var pixels = Math.Max(1, (int)MathF.Round(item.Size * scale));
            var cell = atlas.Get(item.Glyph, pixels, item.Position.X * scale, out var x);
            if (cell.Size == default)
                continue;
            mesh.Use(null);
            // The baseline is rounded to a whole pixel and then turned back into canvas units:
            // -10.3 at scale 2 becomes -21 pixels, or -10.5 units.
            var min = corner + (new Vector2(x, MathF.Round(item.Position.Y * scale)) + cell.Offset) / scale;
            var first = mesh.Count;
            mesh.AddQuad(min, min + cell.Size / scale, cell.UvMin, cell.UvMax, tint.Packed);
            var quad = mesh.Vertices[first..];
            if (item.IsSlanted)
                Lean(quad, corner.Y + item.Position.Y);
            if (gradient is { } corners)
                Paint(quad, tint, corners);
        }
    }

    private static void AddSprite(UiMesh mesh, in TextItem item, Vector2 corner, float alpha)
    {
        var sprite = item.Sprite!;
        // The sprite reaches from a quarter of the size below the baseline to 0.95 above it: at
        // size 20, from -5 to 19.
        var min = corner + item.Position - new Vector2(0, item.Size * 0.25f);
        mesh.Use(sprite.Texture);
        mesh.AddQuad(
            min, min + new Vector2(item.Advance, item.Size * 1.2f), sprite.UvMin, sprite.UvMax, Color.White.WithAlpha(alpha).Packed);
    }

    private static void Lean(Span<UiVertex> quad, float baseline)
    {
        foreach (ref var vertex in quad)
            vertex.Position = vertex.Position with { X = vertex.Position.X + (vertex.Position.Y - baseline) * Slant };
    }

    private static void Paint(Span<UiVertex> quad, Color tint, CornerColors corners)
    {
        // Six vertices make two triangles, so the lower left and upper right corners occur twice.
        // The indices must match the order in which AddQuad writes them.
        quad[0].Color = quad[5].Color = (corners.LowerLeft * tint).Packed;
        quad[1].Color = (corners.UpperLeft * tint).Packed;
        quad[2].Color = quad[3].Color = (corners.UpperRight * tint).Packed;
        quad[4].Color = (corners.LowerRight * tint).Packed;
    }
}
