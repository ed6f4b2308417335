/*
 * Draws a string into a new texture: glyph advances and font heights give its measures, then each
 * glyph's alpha values are copied as white pixels along a common baseline.
 */
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>Writing that is a thing of the world and not of the interface.</summary>
public static class TextPicture
{
    /// <summary>One white line.</summary>
    /// <param name="pixels">Height of the letters' square.</param>
    public static Texture Draw(Font font, string text, int pixels)
    {
        var glyphs = text.Select(letter => font.Find(letter)).ToArray();
        // The descender is negative, so this is the room below the baseline: -0.2 at 32 pixels
        // gives 7.
        var baseline = (int)MathF.Ceiling(-font.Descender * pixels);
        var height = baseline + (int)MathF.Ceiling(font.Ascender * pixels);
        var width = (int)MathF.Ceiling(glyphs.Sum(static glyph => glyph.Advance) * pixels);
        var picture = new Texture(Math.Max(1, width), Math.Max(1, height)) { Mipmaps = true };
        var x = 0f;
        foreach (var glyph in glyphs)
        {
            var alpha = glyph.Font.Draw(glyph.Index, pixels, 0, out var columns, out _, out var left, out var top);
            for (var i = 0; i < alpha.Length; i++)
            {
                // The alpha values run row by row from the top, while the picture's rows count
                // upwards, hence the subtraction.
                var (column, row) = ((int)x + left + i % columns, baseline + top - 1 - i / columns);
                // Pixels beyond the edge are dropped, and empty ones are skipped so that they
                // don't erase a neighbouring letter that overlaps.
                if (alpha[i] > 0 && column >= 0 && column < width && row >= 0 && row < height)
                    picture[column, row] = Color.White.WithAlpha(alpha[i] / 255f);
            }
            x += glyph.Advance * pixels;
        }
        return picture;
    }
}
