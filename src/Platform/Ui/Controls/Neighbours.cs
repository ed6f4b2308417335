using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Finds the control that lies next to another in a direction.</summary>
internal static class Neighbours
{
    public static Selectable? Find(Selectable from, MoveDirection direction)
    {
        // A list is followed to its end before the keys leave it.
        for (var view = from.Owner.Up<ScrollView>(); view is not null; view = view.Owner.Parent?.Up<ScrollView>())
        {
            if (view.HidesMore(direction) && Find(from, direction, view.Owner) is { } next)
                return next;
        }
        return Find(from, direction, null);
    }

    private static Selectable? Find(Selectable from, MoveDirection direction, SceneObject? within)
    {
        var way = direction.ToVector();
        var start = ((Rect)from.Transform).ScreenArea();
        var edge = start.Center + way * start.Size / 2;
        Selectable? best = null;
        var bestDistance = float.MaxValue;
        foreach (var other in from.Stage.Ui.Controls)
        {
            if (other == from || !CanReach(other) || (way.X != 0 && other.Navigation == NavigationMode.Vertical)
                || (within is not null && !other.Owner.IsWithin(within)))
                continue;
            var area = ((Rect)other.Transform).ScreenArea();
            // From the middle of the edge to the nearest point of the other. Going sideways counts more than going ahead, but little as long
            // as the two overlap: a wide button has a neighbour over its corner, too. A grid's last row may be a short one.
            var to = Vector2.Clamp(edge, area.Min, area.Max) - edge;
            var offset = area.Center - start.Center;
            var ahead = Vector2.Dot(offset, way);
            if (ahead <= 1 || (Vector2.Dot(area.Center - edge, way) <= 0 && !(start.Contains(area.Center) && ahead > offset.Length() * 0.7f)))
                continue;
            var along = Math.Max(0, Vector2.Dot(to, way));
            var aside = (to - way * Vector2.Dot(to, way)).Length();
            var gap = Vector2.Max(Vector2.Zero, Vector2.Max(area.Min - start.Max, start.Min - area.Max));
            var isBeside = (gap - way * Vector2.Dot(gap, way)) != Vector2.Zero;
            var weight = !isBeside ? 0.3f : way.Y != 0 && other.Owner.Parent == from.Owner.Parent ? 1 : 3;
            var distance = along + weight * aside + 0.01f * offset.Length();
            if (distance < bestDistance && !IsScrolledAway(other, area, from))
                (best, bestDistance) = (other, distance);
        }
        return best;
    }

    /// <summary>The first control that keys can reach, in the order of the tree.</summary>
    public static Selectable? First(SceneObject root, Func<Selectable, bool>? isWanted = null)
    {
        foreach (var control in root.Down<Selectable>())
        {
            if (CanReach(control) && isWanted?.Invoke(control) != false)
                return control;
        }
        return null;
    }

    /// <summary>What a sideways list doesn't show now lies behind the controls beside it, and is reached only from within the list.</summary>
    private static bool IsScrolledAway(Selectable control, Area area, Selectable from)
    {
        for (var view = control.Owner.Up<ScrollView>(); view is not null; view = view.Owner.Parent?.Up<ScrollView>())
        {
            if (from.Owner.IsWithin(view.Owner))
                return false;
            if (!view.Vertical && area.Clip(view.Viewport.ScreenArea()).IsEmpty)
                return true;
        }
        return false;
    }

    private static bool CanReach(Selectable control)
    {
        if (control.Navigation == NavigationMode.None || !(control.IsInteractable || (control.SelectableWhileOff && control.IsRunning)))
            return false;
        var root = control.Stage.Ui.NavigationRoot;
        return !root.Alive() || control.Owner.IsWithin(root);
    }
}
