/*
 * Sets or clears the highlighted recipe on the incubator, provided that is the current full-screen
 * dialog.
 */
using Murvel.Client.Pets;
using Murvel.Client.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Points at an egg in the open incubator.</summary>
public sealed class BrkTutorialHighlightIncubatorRecipe : HighlightTask
{
    public SharedBool enable = new();
    public SharedString recipeId = new();
    public TextPosition textPosition;

    protected override BehaviorStatus Highlight(string? icon)
    {
        var incubator = Context.GameManager.DialogsManager.GetFullscreenDialog() as IncubatorDialog;
        incubator?.SetTutorialHighlightRecipe(enable.Value ? recipeId.Value : null, localizationId.Value, textPosition, icon);
        // Only switching on needs the incubator. Switching off with the window already closed
        // succeeds, so a tree's clean-up step doesn't fail.
        return incubator is null && enable.Value ? BehaviorStatus.Failure : BehaviorStatus.Success;
    }
}
