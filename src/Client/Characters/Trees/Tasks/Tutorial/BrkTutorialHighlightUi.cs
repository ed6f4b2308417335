/*
 * Switches the highlight through the scene's tutorial UI, tells subclasses through OnSwitched,
 * then decides whether to go on waiting. It fails when no highlight comes back for the id.
 */
using Murvel.Client.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Switches the highlight of a control, and can wait until that is pressed.</summary>
public class BrkTutorialHighlightUi : HighlightTask
{
    public SharedBool enable = new();
    public SharedBool waitForTap = new();
    public SharedString tutorialUiId = new();
    public SharedString alternativeLocalizationId = new();
    public TextPosition textPosition;
    public SharedBool forceTop = new();
    public SharedFloat horOffset = new();
    public SharedFloat vertOffset = new();

    protected override BehaviorStatus Highlight(string? icon)
    {
        var highlight = Context.SceneTutorialUi.SwitchUiHighlight(
            enable.Value, tutorialUiId.Text(), localizationId.Value, alternativeLocalizationId.Value, textPosition, forceTop.Value,
            waitForTap.Value, horOffset.Value, vertOffset.Value, icon);
        if (highlight is null)
            return BehaviorStatus.Failure;
        OnSwitched(highlight);
        // Waiting lasts only while the control is active in the scene and untouched. One that
        // disappears ends it with success too, so success doesn't prove a tap.
        return waitForTap.Value
            && highlight is { IsActiveInScene: true, WasTouch: false } ? BehaviorStatus.Running : BehaviorStatus.Success;
    }

    /// <summary>
    /// Called before the status is decided, and not when the switch found no highlight.
    /// </summary>
    protected virtual void OnSwitched(TutorialUiHighlight highlight)
    {
    }
}
