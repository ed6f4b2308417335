using System.Collections;
using System.Numerics;
using Murvel.Platform.Routines;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Brings items of scroll views into sight, and finds those that are. All but the first are steps to run on a component: they
/// wait until the layout of new items is known.
/// </summary>
public static class ScrollViewExtension
{
    /// <summary>Puts an element at the left edge of the view.</summary>
    public static void FocusItemToContentLocalPosition(this ScrollView scrollView, Rect? element)
    {
        if (element is null || scrollView.Content is not { } content)
            return;
        scrollView.Stage.Ui.RebuildAll();
        content.LocalPosition = new Vector3(-scrollView.Viewport.LocalPosition.X - element.LocalPosition.X, 0, 0);
    }

    /// <summary>Puts an item into the middle of the view and selects it.</summary>
    public static IEnumerator FocusItemHorizontal(this ScrollView scrollView, Rect item)
    {
        yield return Wait.FrameEnd;
        if (scrollView.Content is not { } content)
            yield break;
        var x = scrollView.Gap(content, item).X + SizeOf(scrollView).X / 2;
        content.AnchoredPosition = content.AnchoredPosition with { X = Math.Clamp(x, -content.Size.X, 0) };
        scrollView.Stage.Ui.Select(item.Owner);
    }

    /// <summary>Puts an item into the middle of the view, or so far from its top, and selects it.</summary>
    public static IEnumerator FocusItemVertical(this ScrollView scrollView, Rect item, float? customTopOffset = null)
    {
        yield return Wait.FrameEnd;
        if (scrollView.Content is not { } content)
            yield break;
        var y = scrollView.Gap(content, item).Y - (customTopOffset ?? SizeOf(scrollView).Y / 2);
        content.AnchoredPosition = content.AnchoredPosition with { Y = Math.Clamp(y, 0, content.Size.Y) };
        scrollView.Stage.Ui.Select(item.Owner);
    }

    /// <summary>Reports the first item that isn't hidden on the left; 0 when all are.</summary>
    public static IEnumerator FindFirstShowingItemIndexInHorizontalScroll(
        this ScrollView scrollView, IReadOnlyList<Rect> items, Action<int> callback)
    {
        yield return null;
        var hidden = MathF.Abs(scrollView.Content!.AnchoredPosition.X);
        callback(Math.Max(0, FirstFrom(items, 0, hidden)));
    }

    /// <summary>Reports the first item, from the second on, that lies beyond the view's right side; their number when none does.</summary>
    /// <param name="rightSideOffset">Moves that side to the left.</param>
    public static IEnumerator FindLastItemIndexBeforeOffsetInHorizontalScroll(
        this ScrollView scrollView, IReadOnlyList<Rect> items, float rightSideOffset, Action<int> callback)
    {
        yield return null;
        var end = MathF.Abs(scrollView.Content!.AnchoredPosition.X - (scrollView.Viewport.Size.X - rightSideOffset));
        var found = FirstFrom(items, 1, end);
        callback(found < 0 ? items.Count : found);
    }

    private static int FirstFrom(IReadOnlyList<Rect> items, int start, float x)
    {
        for (var i = start; i < items.Count; i++)
        {
            if (items[i].LocalPosition.X >= x)
                return i;
        }
        return -1;
    }

    private static Vector2 SizeOf(ScrollView scrollView) => ((Rect)scrollView.Transform).Size;

    /// <summary>From an item to the content's own point, in the view's units.</summary>
    private static Vector3 Gap(this ScrollView scrollView, Rect content, Rect item) =>
        scrollView.Transform.ToLocal(content.Position) - scrollView.Transform.ToLocal(item.Position);
}
