using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Arranges the active children of its object, in their order.</summary>
public abstract class LayoutGroup : Component, ILayoutElement
{
    private readonly List<Rect> _items = [];
    private Edges _padding;
    private Alignment _align;
    private bool _isTurned;
    private bool _keepsOrder;
    private bool _reversed;

    /// <summary>Room between the object's edges and its children.</summary>
    public Edges Padding
    {
        get => _padding;
        set => Change(ref _padding, value);
    }

    /// <summary>Where the children go when there is more room than they take.</summary>
    public Alignment Align
    {
        get => _align;
        set => Change(ref _align, value);
    }

    /// <summary>For a row that is read from the left in every language, such as "3/10" in several texts.</summary>
    public bool KeepsOrder
    {
        get => _keepsOrder;
        set => Change(ref _keepsOrder, value);
    }

    /// <summary>The first child comes last, so that each is drawn over the one after it.</summary>
    public bool Reversed
    {
        get => _reversed;
        set => Change(ref _reversed, value);
    }

    /// <summary>
    /// Whether it begins at the right by itself in languages that are written from there: it does in another layout. One with a place of
    /// its own stays as it is.
    /// </summary>
    public bool TurnsWithLanguage => Rect.ParentRect?.Parts.Group is { Enabled: true } && !IsIgnored(Rect);

    LayoutSize ILayoutElement.LayoutWidth
    {
        get
        {
            CollectItems();
            return Measure(0);
        }
    }

    LayoutSize ILayoutElement.LayoutHeight
    {
        get
        {
            ArrangeWidths();
            return Measure(1);
        }
    }

    internal List<Rect> Items => _items;

    protected Rect Rect => (Rect)Transform;

    internal void ArrangeWidths()
    {
        var width = Rect.Size.X;
        if (Rect.Layout.WidthsFor == width)
            return;
        CollectItems();
        _isTurned = Owner.Stage.Ui.RightToLeft && TurnsWithLanguage;
        if ((_isTurned && _keepsOrder) != _reversed)
            _items.Reverse();
        Arrange(0, width);
        Rect.Layout.WidthsFor = width;
    }

    internal void ArrangeHeights() => Arrange(1, Rect.Size.Y);

    /// <summary>What the children want together along an axis, 0 for x and 1 for y.</summary>
    private protected abstract LayoutSize Measure(int axis);

    private protected abstract void Arrange(int axis, float size);

    /// <param name="size">Of the whole layout along the axis.</param>
    private protected void Place(Rect item, int axis, float offset, float length, float size) =>
        item.PlaceAlong(axis, axis == 0 && _isTurned ? size - offset - length : offset, length);

    private protected static LayoutSize Wish(Rect item, int axis) => axis == 0 ? item.Layout.Width(item) : item.Layout.Height(item);

    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsRunning)
            Rect.MarkLayout();
    }

    protected override void OnEnable() => Rect.MarkLayout();

    protected override void OnDisable() => Rect.MarkLayout();

    private void CollectItems()
    {
        _items.Clear();
        for (var i = 0; i < Owner.Children.Count; i++)
        {
            if (Owner.Children[i] is { ActiveSelf: true, Transform: Rect rect } && !IsIgnored(rect))
                _items.Add(rect);
        }
    }

    internal static bool IsIgnored(Rect rect)
    {
        foreach (var element in rect.Parts.Elements)
        {
            if (element is LayoutElement { Ignored: true, Enabled: true })
                return true;
        }
        return false;
    }
}
