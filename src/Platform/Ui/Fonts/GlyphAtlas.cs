using System.Numerics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>
/// The letters that were drawn so far, side by side in one texture, each at the very size in pixels at which it is shown. When
/// it is full it begins anew, larger if it may, and all texts are built again.
/// </summary>
internal sealed class GlyphAtlas
{
    private const int FirstSize = 1024;
    private const int LargestSize = 2048;

    /// <summary>Letters up to this many pixels come in quarter-pixel steps, so that their spacing stays even.</summary>
    private const int FineLimit = 40;

    /// <summary>Makes half-covered pixels count for more: thin light letters on dark ground look too faint without it.</summary>
    private static readonly byte[] Strength =
        [.. Enumerable.Range(0, 256).Select(static alpha => (byte)MathF.Round(255 * MathF.Pow(alpha / 255f, 0.8f)))];

    private readonly Dictionary<Key, Cell> _cells = [];
    private int _x;
    private int _y;
    private int _rowHeight;

    private readonly record struct Key(Font Font, int Index, int Pixels, int Shift);

    /// <summary>Where a letter lies in the texture, and how its picture lies to its origin, in pixels.</summary>
    internal readonly record struct Cell(Vector2 UvMin, Vector2 UvMax, Vector2 Offset, Vector2 Size);

    public GlyphAtlas() => Restart();

    public Texture Texture { get; private set; } = Texture.Mask(FirstSize, FirstSize);

    /// <summary>A white spot, for areas of plain colour.</summary>
    public Vector2 PlainUv => new(2f / Size);

    /// <summary>Grows when earlier cells were lost.</summary>
    public int Version { get; private set; }

    private int Size => Texture.Width;

    /// <summary>The picture of a letter whose origin is this far into a pixel, and the whole pixel that it belongs to.</summary>
    public Cell Get(Glyph glyph, int pixels, float x, out float pixel)
    {
        var steps = pixels <= FineLimit ? 4 : 1;
        var position = MathF.Round(x * steps);
        pixel = MathF.Floor(position / steps);
        var shift = (int)(position - pixel * steps);
        var key = new Key(glyph.Font, glyph.Index, pixels, shift);
        if (!_cells.TryGetValue(key, out var cell))
            _cells[key] = cell = Draw(glyph, pixels, (float)shift / steps);
        return cell;
    }

    private Cell Draw(Glyph glyph, int pixels, float shift)
    {
        var alpha = glyph.Font.Draw(glyph.Index, pixels, shift, out var width, out var height, out var left, out var top);
        if (alpha.Length == 0 || width + 2 > LargestSize || height + 2 > LargestSize)
            return default;
        if (_x + width + 1 > Size)
            (_x, _y, _rowHeight) = (1, _y + _rowHeight + 1, 0);
        if (_y + height + 1 > Size || width + 2 > Size)
            MakeRoom();
        for (var row = 0; row < height; row++)
        {
            var target = (_y + height - 1 - row) * Size + _x;
            for (var column = 0; column < width; column++)
                Texture.Pixels[target + column] = Strength[alpha[row * width + column]];
        }
        Texture.Changed(_y, height);
        var (min, size) = (new Vector2(_x, _y), new Vector2(width, height));
        _x += width + 1;
        _rowHeight = Math.Max(_rowHeight, height);
        return new Cell(min / Size, (min + size) / Size, new Vector2(left, top - height), size);
    }

    private void MakeRoom()
    {
        if (Size < LargestSize)
        {
            Texture.Release();
            Texture = Texture.Mask(LargestSize, LargestSize);
        }
        Restart();
    }

    private void Restart()
    {
        _cells.Clear();
        Array.Clear(Texture.Pixels);
        for (var y = 0; y < 4; y++)
            Texture.Pixels.AsSpan(y * Size, 4).Fill(byte.MaxValue);
        Texture.Changed();
        (_x, _y, _rowHeight) = (6, 1, 6);
        Version++;
    }
}
