using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>
/// A rectangle of the interface. Anchors, from (0, 0) lower left to (1, 1) upper right of the parent, say what it holds on to;
/// where the two differ it stretches with the parent. Everything is in canvas units with y up.
/// </summary>
public sealed class Rect : Transform
{
    private Vector2 _anchorMin = new(0.5f, 0.5f);
    private Vector2 _anchorMax = new(0.5f, 0.5f);
    private Vector2 _pivot = new(0.5f, 0.5f);
    private Vector2 _anchoredPosition;
    private Vector2 _sizeDelta = new(100, 100);
    private Vector2 _size;
    private float _depth;
    private bool _sizeStale = true;
    private RectParts? _parts;

    /// <summary>Lower left anchor.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Place(ref _anchorMin, value);
    }

    /// <summary>Upper right anchor.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Place(ref _anchorMax, value);
    }

    /// <summary>The point, (0, 0) to (1, 1) of itself, that its position, rotation and scale refer to.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Place(ref _pivot, value);
    }

    /// <summary>Of the pivot, from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set
        {
            if (_anchoredPosition == value)
                return;
            _anchoredPosition = value;
            MarkMoved();
        }
    }

    /// <summary>The size where both anchors meet; else what it is larger than the space between them.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Place(ref _sizeDelta, value);
    }

    /// <summary>The resulting width and height. Setting it keeps the anchors and the pivot's place.</summary>
    public Vector2 Size
    {
        get
        {
            if (_sizeStale)
            {
                _size = _sizeDelta + (_anchorMax - _anchorMin) * (ParentRect?.Size ?? default);
                _sizeStale = false;
            }
            return _size;
        }
        set => SizeDelta = value - (_anchorMax - _anchorMin) * (ParentRect?.Size ?? default);
    }

    /// <summary>Of the pivot, from the parent's pivot.</summary>
    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + _anchoredPosition, _depth);
        set
        {
            if (_depth != value.Z)
            {
                _depth = value.Z;
                MarkMoved();
            }
            AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
        }
    }

    public Rect? ParentRect => Parent as Rect;

    /// <summary>Its area in its own units, whose origin is the pivot.</summary>
    public Area Area => new(-_pivot * Size, Size);

    public Canvas? Canvas => Owner.Up<Canvas>();

    internal LayoutState Layout => field ??= new LayoutState();

    internal RectParts Parts => _parts ??= new RectParts(Owner);

    private Vector2 AnchorPoint => ParentRect is { } parent
        ? (_anchorMin + (_anchorMax - _anchorMin) * _pivot - parent._pivot) * parent.Size
        : default;

    /// <summary>Sets the anchors and keeps its distance from them on every side, in canvas units.</summary>
    public void Stretch(float left = 0, float lower = 0, float right = 0, float upper = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = new Vector2(-left - right, -lower - upper);
        AnchoredPosition = new Vector2(left, lower) * (Vector2.One - _pivot) - new Vector2(right, upper) * _pivot;
    }

    /// <summary>Changes the pivot without moving the picture.</summary>
    public void MovePivot(Vector2 pivot)
    {
        var shift = (pivot - _pivot) * Size;
        var turned = Vector3.Transform(new Vector3(shift, 0) * LocalScale, LocalRotation);
        var place = LocalPosition + turned;
        Pivot = pivot;
        LocalPosition = place;
    }

    /// <summary>Fills in the corners in screen pixels: lower left, upper left, upper right, lower right.</summary>
    public void Corners(Span<Vector3> corners)
    {
        var area = Area;
        corners[0] = World.Point(new Vector3(area.Min, 0));
        corners[1] = World.Point(new Vector3(area.Min.X, area.Max.Y, 0));
        corners[2] = World.Point(new Vector3(area.Max, 0));
        corners[3] = World.Point(new Vector3(area.Max.X, area.Min.Y, 0));
    }

    /// <summary>Whether a screen pixel lies in it.</summary>
    public bool Contains(Vector2 screen) => Area.Contains(ToLocal(screen));

    /// <summary>A screen pixel in its own units.</summary>
    public Vector2 ToLocal(Vector2 screen)
    {
        var point = ToLocal(new Vector3(screen, 0));
        return new Vector2(point.X, point.Y);
    }

    /// <summary>The upright box around it on the screen, in pixels.</summary>
    public Area ScreenArea()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        Corners(corners);
        var (min, max) = (corners[0], corners[0]);
        foreach (var corner in corners[1..])
            (min, max) = (Vector3.Min(min, corner), Vector3.Max(max, corner));
        return Area.Between(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));
    }

    /// <summary>
    /// Says that something which its preferred size rests on has changed, so that the layouts it takes part in are worked out
    /// again before the frame is drawn. Layouts, texts and images do so by themselves.
    /// </summary>
    public void MarkLayout() => Owner.Stage.Ui.Layouts.Mark(this);

    /// <summary>A layout puts it into the parent's upper left corner, this far right and down, along one axis.</summary>
    internal void PlaceAlong(int axis, float offset, float size)
    {
        var (min, max, delta, at) = (_anchorMin, _anchorMax, _sizeDelta, _anchoredPosition);
        min[axis] = max[axis] = axis;
        delta[axis] = size;
        at[axis] = axis == 0 ? offset + _pivot.X * size : -offset - (1 - _pivot.Y) * size;
        AnchorMin = min;
        AnchorMax = max;
        SizeDelta = delta;
        AnchoredPosition = at;
    }

    protected internal override Transform CreateForChild() => new Rect();

    protected internal override void CopyFrom(Transform source)
    {
        var other = (Rect)source;
        (_anchorMin, _anchorMax, _pivot) = (other._anchorMin, other._anchorMax, other._pivot);
        (_sizeDelta, _anchoredPosition, _depth) = (other._sizeDelta, other._anchoredPosition, other._depth);
        LocalRotation = source.LocalRotation;
        LocalScale = source.LocalScale;
        MarkResized();
    }

    protected internal override void ChildrenChanged()
    {
        if (Parts.Group is not null)
            MarkLayout();
    }

    protected internal override void ComponentsChanged() => _parts = null;

    protected internal override void ParentChanged() => MarkResized();

    protected override Matrix LocalMatrix() => Matrix.Place(LocalPosition, LocalRotation, LocalScale);

    private void Place(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        MarkResized();
    }

    // Whoever reads the size afterwards makes it fresh again, and with it the sizes of all above. So below a stale one all
    // that depend on it are stale, and were told.
    private void MarkResized()
    {
        MarkMoved();
        if (_sizeStale)
            return;
        _sizeStale = true;
        Parts.Graphic?.MarkMesh();
        if (Parts.ArrangesSelf)
            Owner.Stage.Ui.Layouts.Queue(this);
        for (var i = 0; i < Owner.Children.Count; i++)
        {
            if (Owner.Children[i].Transform is Rect rect && rect._anchorMin != rect._anchorMax)
                rect.MarkResized();
        }
    }
}
