using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Playing;

/// <summary>
/// Watches for texts of the HUD, or of the topmost window, that are written over each other. What moves with the world may do so, and so may
/// the tutorial's bubbles and what rises from a control.
/// </summary>
public sealed class TextOverlaps
{
    /// <summary>Pixels by which two lines may touch: a font's box is taller than its letters.</summary>
    private const float Tolerance = 5;

    /// <summary>Below this, a text is fading in or out.</summary>
    private const float Opaque = 0.6f;

    /// <summary>Seconds between two looks. What is seen twice in a row isn't just passing.</summary>
    private const double Period = 0.5;

    private static readonly string[] Passing = ["MarkerCanvas", "HudCanvas", "tutorialHighlightRoot", "notifiesRoot"];

    private readonly PlaySession _play;
    private HashSet<string> _last = [];
    private double _nextLook;

    public TextOverlaps(PlaySession play)
    {
        _play = play;
        play.FrameEnded += Look;
    }

    public SortedSet<string> Found { get; } = [];

    private void Look()
    {
        if (_play.Stage.Time.Now < _nextLook)
            return;
        _nextLook = _play.Stage.Time.Now + Period;
        var now = Find(_play).ToHashSet();
        Found.UnionWith(now.Intersect(_last));
        _last = now;
    }

    private static IEnumerable<string> Find(PlaySession play)
    {
        var seen = new List<(Text Text, Area Area)>();
        foreach (var root in play.TopWindow is { } window ? [window.Owner] : play.Stage.Objects.Roots.Where(static root => root.ActiveInTree))
        {
            foreach (var text in root.Down<Text>())
            {
                if (text is { Enabled: true, Value.Length: > 0 } && SeenArea(text) is { IsEmpty: false } area)
                    seen.Add((text, area));
            }
        }

        for (var i = 0; i < seen.Count; i++)
        {
            for (var j = i + 1; j < seen.Count; j++)
            {
                var common = seen[i].Area.Clip(seen[j].Area).Size;
                if (common.X > Tolerance && common.Y > Tolerance)
                    yield return $"'{seen[i].Text.Value}' ({seen[i].Text.Owner.Path}) and '{seen[j].Text.Value}' ({seen[j].Text.Owner.Path})";
            }
        }
    }

    /// <summary>Where its letters stand on the screen; empty when nobody can see them.</summary>
    private static Area SeenArea(Text text)
    {
        var (rect, alpha) = ((Rect)text.Transform, text.Color.A);
        var area = Letters(text, rect);
        for (SceneObject? node = text.Owner; node is not null; node = node.Parent)
        {
            alpha *= node.Get<CanvasGroup>()?.Alpha ?? 1;
            if (Passing.Contains(node.Name))
                return default;
            if (node != text.Owner && node.Get<Mask>() is not null)
                area = area.Clip(((Rect)node.Transform).ScreenArea());
        }

        return alpha < Opaque || rect.Canvas is null ? default : area.Clip(new Area(Vector2.Zero, text.Owner.Stage.Screen.Size));
    }

    private static Area Letters(Text text, Rect rect)
    {
        var (box, layout) = (rect.ScreenArea(), (ILayoutElement)text);
        var scale = box.Size.X / Math.Max(1, rect.Size.X);
        var size = Vector2.Min(new Vector2(layout.LayoutWidth.Preferred, layout.LayoutHeight.Preferred) * scale, box.Size);
        var (free, column, row) = (box.Size - size, (int)text.Align % 3, (int)text.Align / 3);
        return new Area(box.Min + new Vector2(free.X * column / 2, free.Y * (2 - row) / 2), size);
    }
}
