/*
 * Copies a template onto the stage, lays the copy out at three screen widths and walks both trees
 * in step, adding what it finds to the problem list. The template serves to look up places and the
 * copy to measure, and children are paired by index, so the copy must keep the template's child
 * order. The copy is destroyed at the end.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Ui;

/// <summary>
/// Lays a window out on screens of several shapes and reports controls that can't be reached, texts that don't fit and pop-ups
/// that stay invisible. Only the platform's own components take part, so the game needn't run.
/// </summary>
internal sealed class WindowChecker(Stage stage, IReadOnlyDictionary<SceneObject, Place> places, ProblemList problems)
{
    /// <summary>
    /// Slack for rounding in layout: on a screen 1920 wide a right edge at 1921.5 still passes, one
    /// at 1922 doesn't.
    /// </summary>
    private const float Tolerance = 1.5f;

    private static readonly (string Name, int Width, int Height)[] Shapes =
        [("4:3", 1440, 1080), ("16:9", 1920, 1080), ("21:9", 2520, 1080)];

    public void Check(SceneObject template)
    {
        // Components from other assemblies are left out of the copy, so none of the game's own
        // classes run on it.
        var window = new ObjectCopier(static component => component.GetType().Assembly == typeof(Component).Assembly).Copy(template);
        window.SetActive(true);
        WindowList.HiddenPart(window)?.SetActive(true);
        // A window without a canvas gets one as its parent. The last line then destroys that
        // parent, and the window with it.
        window.Attach(window.Get<Canvas>() is null ? Canvas.Create(stage, "Canvas").Owner : null);
        if (window.Get<CanvasGroup>() is { } group && window.Get<UiAnimator>() is { } animator && !Appears(group, animator))
            problems.Add(places[template], "its animator's first clip has to show it: from nothing to an alpha of 1");
        foreach (var (shape, width, height) in Shapes)
        {
            stage.Screen.Resize(width, height);
            // Sizes are read from the layout, so it has to be rebuilt after each resize and before
            // the walk.
            stage.Ui.RebuildAll();
            Check(template, window, default, shape, canReachOut: false);
        }
        (window.Parent ?? window).DestroyNow();
    }

    /// <summary>Pop-ups open transparent and leave the rest to their first clip.</summary>
    private static bool Appears(CanvasGroup group, UiAnimator animator)
    {
        if (animator.Clips is not [var show, ..])
            return false;
        // Starting from 0 makes a clip that never touches the alpha fail.
        group.Alpha = 0;
        animator.Sample(show.Name, show.Length);
        return group.Alpha == 1;
    }

    /// <summary>
    /// Visits one object in both trees. The place of the nearest listed ancestor comes down as
    /// above.
    /// </summary>
    private void Check(SceneObject template, SceneObject shown, Place above, string shape, bool canReachOut)
    {
        // Leaves out the children too.
        if (shown.Name == TemplateBuilder.PatternsName || shown.Transform is not Rect rect)
            return;
        if (!shown.ActiveSelf)
        {
            // Other pages and pop-ups of the window: each as if it was opened.
            shown.SetActive(true);
            // The object is active now, so the nested call gets past this branch. Afterwards it is
            // hidden again and the layout rebuilt, so that its siblings are measured without it.
            stage.Ui.RebuildAll();
            Check(template, shown, above, shape, canReachOut);
            shown.SetActive(false);
            stage.Ui.RebuildAll();
            return;
        }
        var place = places.GetValueOrDefault(template, above);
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
        // Set only after the object's own check: what lies inside a scroll view may be off screen,
        // but the scroll view's own object may not.
        canReachOut |= shown.Get<ScrollView>() is not null;
        for (var i = 0; i < template.Children.Count; i++)
            Check(template.Children[i], shown.Children[i], place, shape, canReachOut);
    }

    private bool IsOnScreen(Rect rect)
    {
        // The whole area has to be on screen, so a control that is cut off at an edge counts as
        // outside.
        var area = rect.ScreenArea();
        return area.Min.X >= -Tolerance && area.Min.Y >= -Tolerance
            && area.Max.X <= stage.Screen.Width + Tolerance && area.Max.Y <= stage.Screen.Height + Tolerance;
    }

    /// <summary>
    /// Text that wraps gives way in height, so its width isn't tested.
    /// </summary>
    private static bool Fits(ILayoutElement text, Rect rect) =>
        text.LayoutHeight.Preferred <= rect.Size.Y + Tolerance && (text is Text { Wrap: true } || text.LayoutWidth.Preferred <= rect.Size.X + Tolerance);
}
