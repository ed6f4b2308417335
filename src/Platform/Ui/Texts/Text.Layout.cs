using System.Numerics;

namespace Murvel.Platform.Ui;

/// <summary>Where the letters stand: lines, pages, and what lies under a pixel.</summary>
public sealed partial class Text
{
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
            Measured.Break(_shrinks ? Rect.Size.X : WrapWidth, _shrinks);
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

    private Alignment SeenAlign => _rightToLeft || _mirrored ? _align.Mirrored() : _align;

    private float WrapWidth => _wrap ? Rect.Size.X : float.PositiveInfinity;

    private float HeightFor(float width)
    {
        Measured.Break(width, _shrinks);
        return MathF.Ceiling(_layout!.Height);
    }
}
