using Murvel.Platform.Diagnostics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui.Controls;
using Murvel.Platform.Ui.Layout;
using Murvel.Platform.Ui.Texts;

namespace Murvel.Platform.Ui;

/// <summary>
/// Lays a window out on screens of several shapes and reports controls that can't be reached and texts that don't fit. Only the
/// platform's own components take part, so the game needn't run.
/// </summary>
internal sealed class WindowChecker(Stage stage, IReadOnlyDictionary<SceneObject, Place> places, ProblemList problems)
{
    private const float Tolerance = 1.5f;

    private static readonly (string Name, int Width, int Height)[] Shapes =
        [("4:3", 1440, 1080), ("16:9", 1920, 1080), ("21:9", 2520, 1080)];

    /// <summary>Other templates are left alone: what uses them decides their size.</summary>
    public static bool IsWindow(SceneObject template) =>
        template.Transform is Rect && (template.Get<Canvas>() is not null || HiddenPart(template) is not null);

    public void Check(SceneObject template)
    {
        var window = new ObjectCopier(static component => component.GetType().Assembly == typeof(Component).Assembly).Copy(template);
        window.SetActive(true);
        HiddenPart(window)?.SetActive(true);
        window.Attach(window.Get<Canvas>() is null ? Canvas.Create(stage, "Canvas").Owner : null);
        foreach (var (shape, width, height) in Shapes)
        {
            stage.Screen.Resize(width, height);
            stage.Ui.RebuildAll();
            Check(template, window, default, shape, canReachOut: false);
        }
        (window.Parent ?? window).DestroyNow();
    }

    /// <summary>What the game switches to show and hide a window.</summary>
    private static SceneObject? HiddenPart(SceneObject window) =>
        window.Children.FirstOrDefault(static child => child.Name == "root");

    private void Check(SceneObject template, SceneObject shown, Place above, string shape, bool canReachOut)
    {
        if (!shown.ActiveInTree)
            return;
        var place = places.GetValueOrDefault(template, above);
        var rect = (Rect)shown.Transform;
        if (shown.Get<Selectable>() is not null)
        {
            var area = rect.ScreenArea();
            if (area.IsEmpty)
                problems.Add(place, $"'{shown.Name}' has no size at {shape}");
            else if (!canReachOut && !IsOnScreen(rect))
                problems.Add(place, $"'{shown.Name}' lies outside the screen at {shape}");
        }
        if (shown.Get<Text>() is { Value.Length: > 0 } text && !Fits(text, rect))
            problems.Add(place, $"the text '{text.Value}' doesn't fit at {shape}");
        canReachOut |= shown.Get<ScrollView>() is not null;
        for (var i = 0; i < template.Children.Count; i++)
            Check(template.Children[i], shown.Children[i], place, shape, canReachOut);
    }

    private bool IsOnScreen(Rect rect)
    {
        var area = rect.ScreenArea();
        return area.Min.X >= -Tolerance && area.Min.Y >= -Tolerance
            && area.Max.X <= stage.Screen.Width + Tolerance && area.Max.Y <= stage.Screen.Height + Tolerance;
    }

    private static bool Fits(ILayoutElement text, Rect rect) =>
        text.LayoutHeight.Preferred <= rect.Size.Y + Tolerance && (text is Text { Wrap: true } || text.LayoutWidth.Preferred <= rect.Size.X + Tolerance);
}
