using System.Numerics;
using System.Runtime.InteropServices;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>
/// Breaks a text into lines and places its letters. It keeps its buffers, so laying out another number makes no garbage.
/// </summary>
internal sealed class TextLayout
{
    /// <summary>A text shrinks to this share at most to keep a long word in one piece.</summary>
    private const float SmallestScale = 0.8f;

    private readonly List<TextItem> _items = [];
    private readonly List<TextLine> _lines = [];
    private readonly List<string> _links = [];
    private readonly TextParser _parser;
    private Font _font = null!;
    private float _size;
    private float _spacing;
    private float _brokenFor = float.NaN;
    private float _longestWord;
    private float _scale = 1;

    public TextLayout(Func<string, Sprite?> findSprite) => _parser = new TextParser(_items, _links) { FindSprite = findSprite };

    public ReadOnlySpan<TextItem> Items => CollectionsMarshal.AsSpan(_items);

    /// <summary>The letters that were placed last.</summary>
    public Range Shown { get; private set; }

    public IReadOnlyList<TextLine> Lines => _lines;

    public IReadOnlyList<string> Links => _links;

    /// <summary>Of the longest line when nothing is wrapped.</summary>
    public float NaturalWidth { get; private set; }

    public float Height { get; private set; }

    /// <param name="spacing">Extra room between lines, in canvas units.</param>
    public void SetText(ReadOnlySpan<char> text, Font font, float size, float spacing, bool withTags)
    {
        (_font, _size, _spacing, _brokenFor, _scale) = (font, size, spacing, float.NaN, 1);
        _parser.Parse(text, font, size, withTags);
        var (width, widest, word) = (0f, 0f, 0f);
        _longestWord = 0;
        foreach (ref readonly var item in Items)
        {
            width = item.Character == '\n' ? 0 : width + item.Advance;
            widest = Math.Max(widest, width);
            word = IsSpace(item.Character) || item.Character == '\n' ? 0 : word + item.Advance;
            _longestWord = Math.Max(_longestWord, word);
            if (EndsWord(item.Character))
                word = 0;
        }
        // A hair more, so that the text still fits after the layout has added and subtracted.
        NaturalWidth = MathF.Ceiling(widest * 8) / 8;
    }

    /// <summary>Breaks lines that are longer than this; infinity breaks none.</summary>
    /// <param name="inOneLine">Shrinks them instead, as far as that goes.</param>
    public void Break(float width, bool inOneLine = false)
    {
        if (_brokenFor == width)
            return;
        _brokenFor = width;
        _lines.Clear();
        if (inOneLine)
        {
            ScaleTo(NaturalWidth > width ? Math.Max(width / NaturalWidth, SmallestScale) : 1);
            width = float.PositiveInfinity;
        }
        else
            ScaleTo(_longestWord > width && _longestWord * SmallestScale <= width ? width / _longestWord : 1);
        Height = 0;
        var (first, lastBreak, length, lengthAtBreak) = (0, -1, 0f, 0f);
        for (var i = 0; i < _items.Count; i++)
        {
            ref var item = ref CollectionsMarshal.AsSpan(_items)[i];
            if (item.Character == '\n')
            {
                EndLine(first, i, length);
                (first, lastBreak, length) = (i + 1, -1, 0);
                continue;
            }
            var isSpace = IsSpace(item.Character);
            if (length + item.Advance > width + 0.01f && !isSpace && i > first)
            {
                var end = lastBreak > first ? lastBreak : i;
                EndLine(first, end, lastBreak > first ? lengthAtBreak : length);
                length = 0;
                for (var moved = end; moved < i; moved++)
                    length += _items[moved].Advance;
                // The same letter again: what was taken along may leave no room for it either.
                (first, lastBreak) = (end, -1);
                i--;
                continue;
            }
            length += item.Advance;
            if (isSpace || EndsWord(item.Character))
                (lastBreak, lengthAtBreak) = (i + 1, isSpace ? length - item.Advance : length);
        }
        EndLine(first, _items.Count, length);
    }

    /// <summary>The line after the last one of a page that begins with a line: as many as fit into the height, but one at least.</summary>
    public int EndOfPage(int firstLine, float height)
    {
        var end = firstLine + 1;
        var top = _lines[firstLine].Baseline + _lines[firstLine].Ascender;
        while (end < _lines.Count && top - _lines[end].Baseline - _lines[end].Descender <= height + 0.5f)
            end++;
        return end;
    }

    /// <summary>
    /// Moves the letters of some lines to their places in a box of this size whose upper left corner is (0, 0).
    /// </summary>
    public void Place(Range lines, Vector2 box, Alignment align, bool rightToLeft)
    {
        var shown = CollectionsMarshal.AsSpan(_lines)[lines];
        var upper = shown[0].Baseline + shown[0].Ascender;
        var height = upper - shown[^1].Baseline - shown[^1].Descender;
        var top = -upper - (box.Y - height) * align.Along(1);
        var items = CollectionsMarshal.AsSpan(_items);
        Shown = shown[0].First..shown[^1].End;
        foreach (ref readonly var line in shown)
        {
            var x = (box.X - line.Width) * align.Along(0) + (rightToLeft ? line.Width : 0);
            foreach (ref var item in items[line.First..line.End])
            {
                if (rightToLeft)
                    x -= item.Advance;
                item.Position = new Vector2(x, top + line.Baseline);
                if (!rightToLeft)
                    x += item.Advance;
            }
            // A caret may stand before the sign that ends the line.
            if (line.End < items.Length && items[line.End].Character == '\n')
                items[line.End].Position = new Vector2(x, top + line.Baseline);
        }
    }

    private void ScaleTo(float scale)
    {
        if (_scale == scale)
            return;
        var change = scale / _scale;
        (_scale, _size, _spacing) = (scale, _size * change, _spacing * change);
        foreach (ref var item in CollectionsMarshal.AsSpan(_items))
            (item.Size, item.Advance) = (item.Size * change, item.Advance * change);
    }

    private void EndLine(int first, int end, float width)
    {
        var (ascender, descender) = (0f, 0f);
        foreach (ref readonly var item in Items[first..end])
        {
            ascender = Math.Max(ascender, item.Glyph.Font.Ascender * item.Size);
            descender = Math.Min(descender, item.Glyph.Font.Descender * item.Size);
        }
        if (first == end)
            (ascender, descender) = (_font.Ascender * _size, _font.Descender * _size);
        if (_lines.Count > 0)
            Height += _spacing + (_font.LineHeight - _font.Ascender + _font.Descender) * _size;
        _lines.Add(new TextLine(-Height - ascender, ascender, descender, width) { First = first, End = end });
        Height += ascender - descender;
    }

    private static bool IsSpace(char character) => character is ' ' or '\t' or '\u200b';

    private static bool EndsWord(char character) => character == '-' || IsIdeograph(character);

    /// <summary>Chinese, Japanese and Korean lines may end behind any sign.</summary>
    private static bool IsIdeograph(char character) =>
        character is >= '\u2e80' and <= '\u9fff' or >= '\uac00' and <= '\ud7a3' or >= '\uff00' and <= '\uffef';
}
