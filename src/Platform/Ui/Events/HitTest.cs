/*
 * Walks the canvases from last to first and, within each, the children from last to first before
 * their parent, so what comes later in the tree counts as further in front. First stops at the
 * first hit, while All gathers the hits of the same walk in a list.
 */
using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Finds what lies under a screen pixel, foremost first.</summary>
internal static class HitTest
{
    public static SceneObject? First(List<Canvas> canvases, Vector2 point)
    {
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            if (Visit(canvases[i].Owner, point, null) is { } hit)
                return hit;
        }
        return null;
    }

    public static List<SceneObject> All(List<Canvas> canvases, Vector2 point)
    {
        var hits = new List<SceneObject>();
        for (var i = canvases.Count - 1; i >= 0; i--)
            Visit(canvases[i].Owner, point, hits);
        return hits;
    }

    /// <summary>
    /// Without a list the first hit is returned and ends the walk; with one the result is null
    /// throughout, which keeps the walk going.
    /// </summary>
    private static SceneObject? Visit(SceneObject node, Vector2 point, List<SceneObject>? all)
    {
        if (!node.ActiveSelf || node.Transform is not Rect rect)
            return null;
        var parts = rect.Parts;
        if (parts.CanvasGroup is { Enabled: true, BlocksInput: false })
            return null;
        // An enabled mask cuts off children outside it; without one, children can be hit beyond
        // their parent's rectangle.
        if (parts.Mask is not { Enabled: true } || rect.Contains(point))
        {
            for (var i = node.Children.Count - 1; i >= 0; i--)
            {
                if (Visit(node.Children[i], point, all) is { } hit)
                    return hit;
            }
        }
        if (parts.Graphic is not { Enabled: true, RaycastTarget: true } || !rect.Contains(point))
            return null;
        if (all is null)
            return node;
        all.Add(node);
        return null;
    }
}
