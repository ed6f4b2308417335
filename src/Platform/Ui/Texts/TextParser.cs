/*
 * Fills the item and link lists that TextLayout shares with it, one item for each letter, line
 * break or sprite. Parse clears all state, then walks the text and offers whatever stands between
 * angle brackets to Apply. Tags mostly change only the current state: counters, stacks and the
 * link number. Start copies that state into each item that follows, and Add finds the glyph and
 * its advance.
 */
using System.Globalization;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>
/// Turns characters with tags into letters: &lt;b&gt;, &lt;i&gt;, &lt;color=#rrggbb&gt;, &lt;size=24&gt; or &lt;size=80%&gt;,
/// &lt;link=id&gt;, each up to its closing tag; &lt;br&gt;, &lt;sprite name="address"&gt;; between &lt;noparse&gt; and its end
/// everything is text. What is no such tag stays as it is.
/// </summary>
internal sealed class TextParser(List<TextItem> items, List<string> links)
{
    /// <summary>
    /// Used as a stack, like the sizes: the last entry is in force, and a closing tag uncovers the
    /// one before.
    /// </summary>
    private readonly List<uint> _colors = [];
    private readonly List<float> _sizes = [];
    private Font _font = null!;
    private float _size;
    /// <summary>
    /// Counts open tags, so that in nested bold the inner closing tag doesn't end the outer one.
    /// </summary>
    private int _bold;
    private int _slanted;
    private int _link;
    private bool _literal;

    public Func<string, Sprite?> FindSprite { get; set; } = static _ => null;

    public void Parse(ReadOnlySpan<char> text, Font font, float size, bool withTags)
    {
        items.Clear();
        links.Clear();
        _colors.Clear();
        _sizes.Clear();
        (_font, _size, _bold, _slanted, _link, _literal) = (font, size, 0, 0, 0, false);
        for (var i = 0; i < text.Length; i++)
        {
            // The end is counted from i. For "<b>" it is 2, the tag is one letter long, and i
            // moves to the '>', which the loop then steps over. When Apply refuses, only the '<'
            // becomes a letter and the search goes on right behind it, so in "a < b <i>" the
            // second tag still works.
            if (withTags && text[i] == '<' && text[i..].IndexOf('>') is > 0 and var end && Apply(text.Slice(i + 1, end - 1), i))
            {
                i += end;
                continue;
            }
            var character = (int)text[i];
            // A surrogate pair becomes one item, whose Source is the index of its first half; the
            // second half is skipped below.
            if (char.IsHighSurrogate(text[i]) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1]))
                character = char.ConvertToUtf32(text[i], text[i + 1]);
            Add(character, i);
            if (character > char.MaxValue)
                i++;
        }
    }

    private Font CurrentFont => _bold > 0 ? _font.Bold ?? _font : _font;

    private float CurrentSize => _sizes.Count > 0 ? _sizes[^1] : _size;

    private void Add(int character, int source)
    {
        // Dropped, so that "\r\n" makes a single line break.
        if (character == '\r')
            return;
        var item = Start(source);
        // The field holds one UTF-16 unit, so a larger code point leaves a substitute here; its
        // glyph is still looked up by the full number.
        item.Character = character > char.MaxValue ? '\ufffd' : (char)character;
        // A line break and a zero-width space keep the empty glyph and an advance of 0.
        if (character is not ('\n' or '\u200b'))
        {
            item.Glyph = CurrentFont.Find(character == '\t' ? ' ' : character);
            item.Advance = item.Glyph.Advance * item.Size * (character == '\t' ? 4 : 1);
            if (items.Count > 0 && items[^1] is var before && before.Glyph.Font == item.Glyph.Font && before.Size == item.Size)
                CloseUp(before.Glyph, item);
        }
        items.Add(item);
    }

    /// <summary>
    /// Kerning changes the advance of the letter before, which is already in the list. It is
    /// written through a span because the list's indexer returns only a copy of the struct. A kern
    /// of -0.05 at size 20 takes off one unit.
    /// </summary>
    private void CloseUp(Glyph before, TextItem item)
    {
        var kern = item.Glyph.Font.Kern(before.Index, item.Glyph.Index);
        if (kern != 0)
            System.Runtime.InteropServices.CollectionsMarshal.AsSpan(items)[^1].Advance += kern * item.Size;
    }

    /// <summary>
    /// Even an item without a visible glyph gets the current font, since TextLayout.EndLine reads
    /// ascender and descender from it.
    /// </summary>
    private TextItem Start(int source) => new()
    {
        Source = source,
        Size = CurrentSize,
        Color = _colors.Count > 0 ? _colors[^1] : 0,
        IsSlanted = _slanted > 0,
        Link = _link,
        Glyph = new Glyph(CurrentFont, 0, 0),
    };

    /// <summary>
    /// True means that the tag is used up and not shown; false leaves it in the text.
    /// </summary>
    private bool Apply(ReadOnlySpan<char> tag, int source)
    {
        if (_literal)
        {
            // Within noparse, other tags return false and so appear as text; the closing one ends
            // the mode and is swallowed.
            _literal = tag is not "/noparse";
            return !_literal;
        }
        // Cuts at the first '=' or space: "color=#ff0000" gives "color" and "#ff0000", while a
        // sprite tag keeps "name=..." as its value.
        var equals = tag.IndexOfAny('=', ' ');
        var name = equals < 0 ? tag : tag[..equals];
        var value = equals < 0 ? [] : tag[(equals + 1)..];
        switch (name)
        {
            case "b":
                _bold++;
                return true;
            case "/b":
                _bold = Math.Max(0, _bold - 1);
                return true;
            case "i":
                _slanted++;
                return true;
            case "/i":
                _slanted = Math.Max(0, _slanted - 1);
                return true;
            case "color":
                return PushColor(value.Trim('"'));
            // Short form: <#ff8800> does the same as <color=#ff8800>.
            case ['#', ..]:
                return PushColor(name);
            case "/color":
                return Pop(_colors);
            case "size":
                return PushSize(value.Trim('"'));
            case "/size":
                return Pop(_sizes);
            case "link":
                links.Add(value.Trim('"').ToString());
                // The number is the index in the list plus one, which leaves 0 for letters outside
                // links.
                _link = links.Count;
                return true;
            case "/link":
                _link = 0;
                return true;
            case "br":
                Add('\n', source);
                return true;
            case "noparse":
                return _literal = true;
            case "sprite":
                return AddSprite(value, source);
            default:
                return false;
        }
    }

    /// <summary>
    /// True even when nothing is open, so a surplus closing tag vanishes instead of being shown.
    /// </summary>
    private static bool Pop<T>(List<T> stack)
    {
        if (stack.Count > 0)
            stack.RemoveAt(stack.Count - 1);
        return true;
    }

    private bool PushColor(ReadOnlySpan<char> value)
    {
        if (!Color.TryParse(value.ToString(), out var color))
            return false;
        _colors.Add(color.Packed);
        return true;
    }

    private bool PushSize(ReadOnlySpan<char> value)
    {
        var isShare = value.EndsWith("%");
        if (!float.TryParse(isShare ? value[..^1] : value, CultureInfo.InvariantCulture, out var size) || size is not (> 0 and < 1000))
            return false;
        // A share refers to the text's own size, not to an enclosing tag: with a text of 20, 50%
        // gives 10 even inside <size=40>.
        _sizes.Add(isShare ? _size * size / 100 : size);
        return true;
    }

    private bool AddSprite(ReadOnlySpan<char> value, int source)
    {
        var name = value.StartsWith("name=") ? value[5..] : value;
        var item = Start(source);
        item.Character = '\ufffc';
        item.Sprite = FindSprite(name.Trim('"').ToString());
        // The width follows the picture's proportions at a height of 1.2 sizes, the height
        // TextMesher draws: 64 by 32 at size 20 gives 24 high and 48 wide. Without a sprite the
        // advance stays 0.
        if (item.Sprite is { Height: > 0 } sprite)
            item.Advance = item.Size * 1.2f * sprite.Width / sprite.Height;
        items.Add(item);
        return true;
    }
}
