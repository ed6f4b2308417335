/*
 * Hands the switch, both texts and the icon to the tutorial UI in one call, then succeeds at once
 * without waiting for the player to move.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Shows how to walk.</summary>
public sealed class BrkTutorialHighlightDpad : HighlightTask
{
    public SharedBool enable = new();
    public SharedString alternativeLocalizationId = new();

    protected override BehaviorStatus Highlight(string? icon)
    {
        Context.TutorialUi.HighlightMoveStick(enable.Value, localizationId.Value, alternativeLocalizationId.Value, icon);
        return BehaviorStatus.Success;
    }
}
