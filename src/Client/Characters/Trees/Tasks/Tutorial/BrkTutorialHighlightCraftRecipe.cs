/*
 * Passes the recipe to the craft window if one is found, or null in its place when enable is off.
 * It succeeds in the same update even with no window open.
 */
using Murvel.Client.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Points at a recipe in the craft window.</summary>
public sealed class BrkTutorialHighlightCraftRecipe : HighlightTask
{
    public SharedBool enable = new();
    public SharedString recipeId = new();

    protected override BehaviorStatus Highlight(string? icon)
    {
        Context.GameManager.DialogsManager.Find<CraftDialog>()
            ?.SetTutorialHighlightRecipe(enable.Value ? recipeId.Value : null, localizationId.Value, icon);
        return BehaviorStatus.Success;
    }
}
