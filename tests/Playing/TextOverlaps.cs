using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Playing;

/// <summary>
/// Watches for texts of the HUD, or of the topmost window, that are written over each other. What stands over the world may do so, and so may
/// the tutorial's bubbles and what rises from a control.
/// </summary>
public sealed class TextOverlaps
{
    /// <summary>Pixels by which two lines may touch: a font's box is taller than its letters.</summary>
    private const float Tolerance = 5;

    /// <summary>Seconds between two looks. What is seen twice in a row isn't just passing.</summary>
    private const double Period = 0.5;

    private static readonly string[] Passing = ["MarkerCanvas", "HudCanvas", "tutorialHighlightRoot", "notifiesRoot"];

    private readonly PlaySession _play;
    private HashSet<string> _last = [];
    private double _nextLook;
    private Vector3 _lastView;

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

        // The builder's buttons pass over others while the camera goes to a new draft.
        var view = _play.Game.BattleController?.CameraSystemController.LocationCamera.Transform.Position ?? default;
        var now = Find(_play, isPanning: view != _lastView).ToHashSet();
        _lastView = view;
        Found.UnionWith(now.Intersect(_last));
        _last = now;
    }

    private static IEnumerable<string> Find(PlaySession play, bool isPanning)
    {
        var seen = new List<(Text Text, Area Area)>();
        foreach (var root in play.TopWindow is { } window ? [window.Owner] : play.Stage.Objects.Roots.Where(static root => root.ActiveInTree))
        {
            foreach (var text in root.Down<Text>())
            {
                if (text.GetSeenArea() is { IsEmpty: false } area && !IsPassing(text)
                    && !(isPanning && text.Owner.Up<BuildButtonsController>() is not null))
                    seen.Add((text, area));
            }
        }

        for (var i = 0; i < seen.Count; i++)
        {
            for (var j = i + 1; j < seen.Count; j++)
            {
                var common = seen[i].Area.Clip(seen[j].Area).Size;
                if (common.X > Tolerance && common.Y > Tolerance && !IsReplaced(seen[i].Text, seen[i].Area, seen[j].Text))
                    yield return $"'{seen[i].Text.Value}' ({seen[i].Text.Owner.Path}) and '{seen[j].Text.Value}' ({seen[j].Text.Owner.Path})";
            }
        }
    }

    /// <summary>The next level's panel lies over the last one's, and hides all that is written there.</summary>
    private static bool IsReplaced(Text text, Area area, Text later) =>
        text.Owner.Up<LevelUpPanelController>() is { } last && later.Owner.Up<LevelUpPanelController>() is { } next && next != last
        && ((Rect)next.Transform).ScreenArea() is var panel && panel.Contains(area.Min) && panel.Contains(area.Max);

    private static bool IsPassing(Text text)
    {
        for (var node = text.Owner; node is not null; node = node.Parent)
        {
            if (Passing.Contains(node.Name))
                return true;
        }

        return false;
    }
}
