using Murvel.Platform.Assets;
using static StbTrueTypeSharp.StbTrueType;

namespace Murvel.Platform.Ui;

/// <summary>
/// The letters of one typeface. What it lacks comes from its fallbacks. All measures are for size 1; nothing here needs a
/// graphics card.
/// </summary>
public sealed unsafe class Font
{
    private readonly Lazy<stbtt_fontinfo?> _info;
    private readonly Dictionary<int, Glyph> _glyphs = [];
    private readonly Dictionary<long, float> _kerning = [];
    private IReadOnlyList<Font> _fallbacks = [];
    private float _unit;
    private float _ascender;
    private float _descender;
    private float _gap;

    internal Font(string name, Func<byte[]> read, Action<string> report)
    {
        Name = name;
        _info = new Lazy<stbtt_fontinfo?>(() => Load(read, report));
    }

    /// <summary>The fallbacks were exchanged.</summary>
    internal event Action? Changed;

    public string Name { get; }

    /// <summary>Enlarges the letters, not the lines, of a typeface that is smaller than others of its size.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>The typeface of bold text in this one; none draws it as it is.</summary>
    public Font? Bold { get; set; }

    /// <summary>Asked in this order for letters that this one lacks.</summary>
    public IReadOnlyList<Font> Fallbacks
    {
        get => _fallbacks;
        set
        {
            _fallbacks = [.. value];
            _glyphs.Clear();
            Changed?.Invoke();
        }
    }

    /// <summary>Height above the baseline.</summary>
    public float Ascender => _info.Value is null ? 0 : _ascender;

    /// <summary>Depth below the baseline, negative.</summary>
    public float Descender => _info.Value is null ? 0 : _descender;

    /// <summary>From one baseline to the next.</summary>
    public float LineHeight => _info.Value is null ? 0 : _ascender - _descender + _gap;

    /// <summary>Whether the font itself can show a character.</summary>
    public bool Has(int character) => _info.Value is { } info && stbtt_FindGlyphIndex(info, character) != 0;

    /// <summary>Whether it or one of its own fallbacks can show a character.</summary>
    public bool CanShow(int character) => Has(character) || _fallbacks.Any(font => font.Has(character));

    [AssetFile("fonts", ".ttf")]
    internal static Font Read(string path)
    {
        var problem = "";
        var font = new Font(Path.GetFileName(path), () => File.ReadAllBytes(path), text => problem = text);
        return font._info.Value is null ? throw new FormatException(problem) : font;
    }

    /// <summary>The letter from here or the first fallback that has it; else this font's sign for a missing one.</summary>
    internal Glyph Find(int character)
    {
        if (_glyphs.TryGetValue(character, out var known))
            return known;
        return _glyphs[character] = FontFor(character).Measure(character);
    }

    internal float Kern(int left, int right)
    {
        var pair = (long)left << 32 | (uint)right;
        if (_kerning.TryGetValue(pair, out var known))
            return known;
        var info = _info.Value!;
        return _kerning[pair] = stbtt_GetGlyphKernAdvance(info, left, right) * _unit;
    }

    /// <summary>
    /// Draws a letter as alpha values, rows from the top down. Left and top say where that picture lies, from the letter's origin.
    /// </summary>
    internal byte[] Draw(
        int glyph, float pixels, float shift, out int width, out int height, out int left, out int top)
    {
        (width, height, left, top) = (0, 0, 0, 0);
        if (_info.Value is not { } info)
            return [];
        int x0, y0, x1, y1;
        var scale = pixels * _unit;
        stbtt_GetGlyphBitmapBoxSubpixel(info, glyph, scale, scale, shift, 0, &x0, &y0, &x1, &y1);
        (width, height, left, top) = (x1 - x0, y1 - y0, x0, -y0);
        if (width <= 0 || height <= 0)
            return [];
        var alpha = new byte[width * height];
        fixed (byte* target = alpha)
            stbtt_MakeGlyphBitmapSubpixel(info, target, width, height, width, scale, scale, shift, 0, glyph);
        return alpha;
    }

    private Font FontFor(int character) =>
        Has(character) ? this : _fallbacks.FirstOrDefault(fallback => fallback.Has(character)) ?? this;

    private Glyph Measure(int character)
    {
        if (_info.Value is not { } info)
            return new Glyph(this, 0, 0);
        var index = stbtt_FindGlyphIndex(info, character);
        int advance, bearing;
        stbtt_GetGlyphHMetrics(info, index, &advance, &bearing);
        return new Glyph(this, index, advance * _unit);
    }

    private stbtt_fontinfo? Load(Func<byte[]> read, Action<string> report)
    {
        try
        {
            var data = read();
            int offset;
            fixed (byte* start = data)
                offset = stbtt_GetFontOffsetForIndex(start, 0);
            if (offset < 0 || CreateFont(data, offset) is not { } info)
            {
                report($"the font {Name} can't be read");
                return null;
            }
            int ascender, descender, gap;
            if (stbtt_GetFontVMetricsOS2(info, &ascender, &descender, &gap) == 0)
                stbtt_GetFontVMetrics(info, &ascender, &descender, &gap);
            var unit = stbtt_ScaleForMappingEmToPixels(info, 1);
            (_unit, _ascender, _descender, _gap) = (unit * Scale, ascender * unit, descender * unit, gap * unit);
            return info;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or IndexOutOfRangeException)
        {
            report($"the font {Name} can't be read: {error.Message}");
            return null;
        }
    }
}
