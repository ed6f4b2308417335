using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Shows which part of a scroll view's content is seen, along its lower or right edge.</summary>
public sealed class ScrollBar : Component
{
    private const float Thickness = 6;
    private const float Shortest = 40;

    public ScrollView? View { get; set; }

    public bool Horizontal { get; set; }

    protected override void OnLateUpdate()
    {
        var view = View ?? Owner.Up<ScrollView>();
        if (view?.Content is not { } content)
            return;
        var axis = Horizontal ? 0 : 1;
        var (seen, all) = (view.Viewport.Size[axis], content.Size[axis]);
        var rect = (Rect)Transform;
        var length = all <= seen + 1 ? 0 : Math.Max(Math.Min(Shortest, seen), seen * seen / all);
        var position = Math.Clamp(view.NormalizedPosition[axis], 0, 1) * (seen - length);
        rect.Pivot = Horizontal ? Vector2.Zero : Vector2.UnitX;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot;
        rect.SizeDelta = Horizontal ? new Vector2(length, length > 0 ? Thickness : 0) : new Vector2(length > 0 ? Thickness : 0, length);
        rect.AnchoredPosition = Horizontal ? new Vector2(position, 2) : new Vector2(-2, position);
    }
}
