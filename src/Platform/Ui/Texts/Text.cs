using System.Text;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Ui;

/// <summary>
/// Writes into its rectangle. <see cref="TextParser">Tags</see> make parts bold, coloured or larger and put sprites between the
/// letters.
/// </summary>
public sealed partial class Text : Graphic, ILayoutElement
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
    private bool _shrinks;
    private bool _richText = true;
    private bool _rightToLeft;
    private bool _mirrored;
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

    /// <summary>A line that is a little too long for the rectangle is written smaller. Only for a text that doesn't wrap.</summary>
    public bool Shrinks
    {
        get => _shrinks;
        set => Rearrange(ref _shrinks, value);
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

    /// <summary>It is aligned as a right-to-left text, whichever way its letters run.</summary>
    public bool Mirrored
    {
        get => _mirrored;
        set => Change(ref _mirrored, value);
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
        Mirrored = text.Mirrored;
        Value = text.Value;
    }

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
