/*
 * Gives the full-screen dialog host the button's id, or null when enable is off. Without a host
 * nothing happens, and the task still succeeds.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Highlights a button beside the full-screen windows.</summary>
public sealed class BrkTutorialHighlightLeftPanelButton : HighlightTask
{
    public SharedBool enable = new();
    public SharedString buttonId = new();

    protected override BehaviorStatus Highlight(string? icon)
    {
        Context.GameManager.DialogsManager.FullscreenDialogHost?.SetLeftPanelHighlight(
            enable.Value ? buttonId.Value : null, localizationId.Value, icon);
        return BehaviorStatus.Success;
    }
}
