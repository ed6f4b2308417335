using System.Numerics;
using System.Text;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui.Fonts;
using Murvel.Platform.Ui.Graphics;
using Murvel.Platform.Ui.Layout;

namespace Murvel.Platform.Ui.Texts;

/// <summary>
/// Writes into its rectangle. <see cref="TextParser">Tags</see> make parts bold, coloured or larger and put sprites between the
/// letters.
/// </summary>
public sealed class Text : Graphic, ILayoutElement
{
    private char[] _characters = [];
    private int _length;
    private string? _value = "";
    private string? _term;
    private TextLayout? _layout;
    private bool _layoutStale = true;
    private int _fontVersion;
    private Font? _font;
    private float _size = 24;
    private float _lineSpacing;
    private Alignment _align = Alignment.MiddleLeft;
    private bool _wrap = true;
    private bool _richText = true;
    private bool _rightToLeft;
    private int _page;
    private bool _useGradient;
    private CornerColors _gradient = new(Color.White, Color.White);

    public string Value
    {
        get => _value ??= new string(_characters, 0, _length);
        set
        {
            SetText(value);
            _value ??= value;
        }
    }

    /// <summary>
    /// Shows the text of this term in the player's language, and anew when that changes. Writing anything else ends it, so it
    /// stands behind <see cref="Value"/>: copies receive both.
    /// </summary>
    public string? Term
    {
        get => _term;
        set
        {
            if (value is null)
                Value = "";
            else
                ShowTerm(value);
        }
    }

    /// <summary>The interface's regular one, unless it is set.</summary>
    public Font Font
    {
        get => _font ?? Stage.Ui.Fonts.Regular;
        set => Rearrange(ref _font, value);
    }

    /// <summary>Height of the letters' square, in canvas units.</summary>
    public float Size
    {
        get => _size;
        set => Rearrange(ref _size, value);
    }

    /// <summary>Extra room between lines, in hundredths of the size.</summary>
    public float LineSpacing
    {
        get => _lineSpacing;
        set => Rearrange(ref _lineSpacing, value);
    }

    /// <summary>Left and right change places in a text that runs from the right.</summary>
    public Alignment Align
    {
        get => _align;
        set => Change(ref _align, value);
    }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap
    {
        get => _wrap;
        set => Rearrange(ref _wrap, value);
    }

    /// <summary>Off shows tags as they are.</summary>
    public bool RichText
    {
        get => _richText;
        set => Rearrange(ref _richText, value);
    }

    /// <summary>The letters follow each other from the right. They have to be in their joined forms already.</summary>
    public bool RightToLeft
    {
        get => _rightToLeft;
        set => Change(ref _rightToLeft, value);
    }

    public bool UseGradient
    {
        get => _useGradient;
        set => Change(ref _useGradient, value);
    }

    /// <summary>Colours of each letter's corners, times the text's own colour.</summary>
    public CornerColors Gradient
    {
        get => _gradient;
        set => Change(ref _gradient, value);
    }

    /// <summary>Shows only as much of a long text as fits into the rectangle, from page 1 on; 0 shows all of it.</summary>
    public int Page
    {
        get => _page;
        set => Change(ref _page, Math.Max(0, value));
    }

    /// <summary>Pages of the rectangle's present size.</summary>
    public int PageCount
    {
        get
        {
            var (layout, pages) = (Broken, 0);
            for (var line = 0; line < layout.Lines.Count; line = layout.EndOfPage(line, Rect.Size.Y))
                pages++;
            return pages;
        }
    }

    /// <summary>Width and height without wrapping.</summary>
    public Vector2 PreferredSize => new(Measured.NaturalWidth, HeightFor(float.PositiveInfinity));

    /// <summary>The lines as they are broken at the present width.</summary>
    public IReadOnlyList<TextLine> Lines => Broken.Lines;

    LayoutSize ILayoutElement.LayoutWidth => new(-1, Measured.NaturalWidth);

    LayoutSize ILayoutElement.LayoutHeight
    {
        get
        {
            var height = HeightFor(WrapWidth);
            return new LayoutSize(height, height);
        }
    }

    /// <summary>The same as setting <see cref="Value"/>, without making a string: for numbers that change all the time.</summary>
    public void SetText(ReadOnlySpan<char> text)
    {
        _term = null;
        if (text.SequenceEqual(_characters.AsSpan(0, _length)))
            return;
        Resize(text.Length);
        text.CopyTo(_characters);
        TextChanged();
    }

    public void SetText(StringBuilder text)
    {
        _term = null;
        var at = 0;
        var same = text.Length == _length;
        foreach (var chunk in text.GetChunks())
        {
            same = same && chunk.Span.SequenceEqual(_characters.AsSpan(at, chunk.Length));
            at += chunk.Length;
        }
        if (same)
            return;
        Resize(text.Length);
        text.CopyTo(0, _characters, text.Length);
        TextChanged();
    }

    /// <summary>Shows a text that is translated already.</summary>
    public void SetTranslated(Translation text)
    {
        RightToLeft = text.RightToLeft;
        Value = text.Value;
    }

    /// <summary>The id of the link that is shown at a screen pixel.</summary>
    public string? LinkAt(Vector2 screen)
    {
        var layout = Placed;
        var point = Rect.ToLocal(screen) - Corner;
        foreach (ref readonly var item in layout.Items)
        {
            var at = point - item.Position;
            if (item.Link > 0 && at.X >= 0 && at.X < item.Advance && at.Y < item.Size && at.Y > -0.3f * item.Size)
                return layout.Links[item.Link - 1];
        }
        return null;
    }

    /// <summary>Where a character begins, on the baseline, from the upper left corner. The text's length gives its end.</summary>
    internal Vector2 PositionOf(int character)
    {
        var layout = Placed;
        foreach (ref readonly var item in layout.Items)
        {
            if (item.Source >= character)
                return StartOf(item);
        }
        return EndOf(layout);
    }

    /// <summary>The character whose begin is nearest to a screen pixel.</summary>
    internal int IndexAt(Vector2 screen)
    {
        var layout = Placed;
        var point = Rect.ToLocal(screen) - Corner;
        var (best, bestDistance) = (_length, DistanceTo(EndOf(layout)));
        foreach (ref readonly var item in layout.Items)
        {
            var distance = DistanceTo(StartOf(item));
            if (distance < bestDistance)
                (best, bestDistance) = (item.Source, distance);
        }
        return best;

        // Another line is farther away than another letter.
        float DistanceTo(Vector2 at) => MathF.Abs(at.X - point.X) + 4 * MathF.Abs(at.Y + _size * 0.3f - point.Y);
    }

    /// <summary>The letters in their places, from the rectangle's upper left corner.</summary>
    internal TextLayout Placed
    {
        get
        {
            var layout = Broken;
            layout.Place(_page == 0 ? Range.All : LinesOf(_page), Rect.Size, SeenAlign, _rightToLeft);
            return layout;
        }
    }

    /// <summary>The rectangle's upper left corner in its own units.</summary>
    internal Vector2 Corner => new(Rect.Area.Min.X, Rect.Area.Max.Y);

    internal void Translate()
    {
        if (_term is { } term)
            ShowTerm(term);
    }

    protected override void OnEnable()
    {
        Translate();
        MarkMesh();
        Rect.MarkLayout();
    }

    protected override void Build(UiMesh mesh) =>
        TextMesher.Build(mesh, Placed, Corner, Stage.Ui.Glyphs, BuildScale, Color, _useGradient ? _gradient : null);

    private void ShowTerm(string term)
    {
        SetTranslated(Stage.Ui.Translate(term));
        _term = term;
    }

    private TextLayout Measured
    {
        get
        {
            _layout ??= new TextLayout(name => Stage.Ui.FindInlineSprite(name));
            var fonts = Stage.Ui.Fonts;
            if (_layoutStale || _fontVersion != fonts.Version)
            {
                _layoutStale = false;
                _fontVersion = fonts.Version;
                _layout.SetText(_characters.AsSpan(0, _length), Font, _size, _lineSpacing * _size / 100, _richText);
            }
            return _layout;
        }
    }

    private TextLayout Broken
    {
        get
        {
            Measured.Break(WrapWidth);
            return _layout!;
        }
    }

    /// <summary>A page beyond the last one shows the last.</summary>
    private Range LinesOf(int page)
    {
        var (layout, first) = (Broken, 0);
        var end = layout.EndOfPage(0, Rect.Size.Y);
        for (; page > 1 && end < layout.Lines.Count; page--)
            (first, end) = (end, layout.EndOfPage(end, Rect.Size.Y));
        return first..end;
    }

    private Vector2 StartOf(in TextItem item) => item.Position + new Vector2(_rightToLeft ? item.Advance : 0, 0);

    private Vector2 EndOf(TextLayout layout)
    {
        var line = layout.Lines[^1];
        if (line.First < line.End)
            return layout.Items[^1].Position + new Vector2(_rightToLeft ? 0 : layout.Items[^1].Advance, 0);
        var top = -(Rect.Size.Y - layout.Height) * SeenAlign.Along(1);
        return new Vector2(Rect.Size.X * SeenAlign.Along(0), top + line.Baseline);
    }

    private Alignment SeenAlign => _rightToLeft ? _align.Mirrored() : _align;

    private float WrapWidth => _wrap ? Rect.Size.X : float.PositiveInfinity;

    private float HeightFor(float width)
    {
        Measured.Break(width);
        return MathF.Ceiling(_layout!.Height);
    }

    private void Resize(int length)
    {
        if (_characters.Length < length)
            _characters = new char[Math.Max(length, _characters.Length * 2)];
        _length = length;
    }

    private void TextChanged()
    {
        _value = null;
        _layoutStale = true;
        MarkMesh();
        if (IsRunning)
            Rect.MarkLayout();
    }

    private void Rearrange<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        TextChanged();
    }
}
