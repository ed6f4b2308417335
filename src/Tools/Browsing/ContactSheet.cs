/*
 * Shrinks each picture as it is added and keeps only the small one; composing then copies these
 * into one sheet, row of pixels by row. The first tile sets the size of all cells, so the pictures
 * must be equally large, and there must be at least one. Pixels take four bytes, and their rows
 * count from the bottom.
 */
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Tools.Browsing;

/// <summary>Many pictures of one size, made smaller and put side by side, row after row from the top.</summary>
internal sealed class ContactSheet(int columns, int shrink)
{
    private readonly List<Texture> _tiles = [];

    public void Add(Texture picture) => _tiles.Add(Shrink(picture));

    public Texture Compose()
    {
        var (width, height) = (_tiles[0].Width, _tiles[0].Height);
        // Rounds up: 7 tiles in 3 columns give (7 + 2) / 3 = 3 rows.
        var rows = (_tiles.Count + columns - 1) / columns;
        var sheet = new Texture(width * Math.Min(columns, _tiles.Count), height * rows);
        for (var i = 0; i < _tiles.Count; i++)
        {
            // Turns the rows over, as the first belongs at the top: with 3 columns and 3 rows,
            // tile 4 goes one width to the right and (3 - 1 - 1) = 1 height up.
            var (left, lower) = (i % columns * width, (rows - 1 - i / columns) * height);
            for (var y = 0; y < height; y++)
                _tiles[i].Pixels.AsSpan(y * width * 4, width * 4).CopyTo(sheet.Pixels.AsSpan(((lower + y) * sheet.Width + left) * 4));
        }
        return sheet;
    }

    /// <summary>For pictures that are partly transparent.</summary>
    public Texture ComposeOnPaper()
    {
        var (sheet, paper) = (Compose(), Color.Parse("#f3e9d2"));
        for (var y = 0; y < sheet.Height; y++)
        {
            for (var x = 0; x < sheet.Width; x++)
                sheet[x, y] = Color.Lerp(paper, sheet[x, y].WithAlpha(1), sheet[x, y].A);
        }
        return sheet;
    }

    /// <summary>
    /// Averages squares of pixels, channel by channel. A remainder at the edge is dropped: 401
    /// pixels shrunk by 2 become 200.
    /// </summary>
    private Texture Shrink(Texture picture)
    {
        var small = new Texture(picture.Width / shrink, picture.Height / shrink);
        for (var at = 0; at < small.Pixels.Length; at++)
        {
            // With a small width of 200 and a shrink of 2, byte 806 is channel 2 of pixel 201,
            // thus of (1, 1), whose square starts at (2, 2).
            var (x, y, channel) = (at / 4 % small.Width * shrink, at / 4 / small.Width * shrink, at % 4);
            var sum = 0;
            for (var dy = 0; dy < shrink; dy++)
            {
                for (var dx = 0; dx < shrink; dx++)
                    sum += picture.Pixels[((y + dy) * picture.Width + x + dx) * 4 + channel];
            }
            small.Pixels[at] = (byte)(sum / (shrink * shrink));
        }
        return small;
    }
}
