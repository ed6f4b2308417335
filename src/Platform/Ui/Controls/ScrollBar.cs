/*
 * Sizes and places the bar in each late update, and turns a drag into a scroll position.
 * OnBeginDrag notes where the drag starts, and OnDrag sets the view's NormalizedPosition from
 * there. A drag doesn't move the bar itself: OnLateUpdate reads the position back from the view,
 * so wheel and keys move the bar in the same way.
 */
using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Shows which part of a scroll view's content is seen, along its lower or right edge, and can be dragged along it.</summary>
public sealed class ScrollBar : Component, IDragHandler
{
    /// <summary>What a mouse can take hold of is wider than what is drawn.</summary>
    private const float Thickness = 14;

    private const float Shortest = 40;

    private float _pressed;
    private float _start;

    public ScrollView? View { get; set; }

    public bool Horizontal { get; set; }

    private int Axis => Horizontal ? 0 : 1;

    private float Position => View is { } view ? Math.Clamp(view.NormalizedPosition[Axis], 0, 1) : 0;

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (View is { } view)
            (_pressed, _start) = (view.Viewport.ToLocal(pointer.PressPosition)[Axis], Position);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (View is not { } view || view.Viewport.Size[Axis] - ((Rect)Transform).Size[Axis] is not (> 0 and var way))
            return;
        var position = view.NormalizedPosition;
        // Counted from the start of the drag, not from the last event, so a pointer that
        // overshoots an end must come back before the bar moves. With 150 units of way, 30 units
        // of drag add 0.2.
        position[Axis] = Math.Clamp(_start + (view.Viewport.ToLocal(pointer.Position)[Axis] - _pressed) / way, 0, 1);
        view.NormalizedPosition = position;
    }

    protected override void OnLateUpdate()
    {
        View ??= Owner.Up<ScrollView>();
        if (View is not { Content: { } content } view)
            return;
        var (seen, all) = (view.Viewport.Size[Axis], content.Size[Axis]);
        var rect = (Rect)Transform;
        // The bar is to the viewport as the viewport is to the content: 200 seen of 800 gives 50,
        // while 200 of 2000 would give 20 and is raised to 40. Content that fits, give or take one
        // unit, gives 0, which hides the bar.
        var length = all <= seen + 1 ? 0 : Math.Max(Math.Min(Shortest, seen), seen * seen / all);
        var position = Position * (seen - length);
        rect.Pivot = Horizontal ? Vector2.Zero : Vector2.UnitX;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot;
        rect.SizeDelta = Horizontal ? new Vector2(length, length > 0 ? Thickness : 0) : new Vector2(length > 0 ? Thickness : 0, length);
        rect.AnchoredPosition = Horizontal ? new Vector2(position, 0) : new Vector2(0, position);
    }
}
