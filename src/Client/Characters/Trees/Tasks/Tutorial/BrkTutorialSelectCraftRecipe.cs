/*
 * Acts only while the craft window is the full-screen dialog; with another one or none, the
 * selection isn't touched.
 */
using Murvel.Client.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Selects a recipe in the craft window.</summary>
public sealed class BrkTutorialSelectCraftRecipe : SimpleAction
{
    public SharedString recipeId = new();

    protected override void Apply() =>
        (Context.GameManager.DialogsManager.GetFullscreenDialog() as CraftDialog)?.SetCurrentRecipeId(recipeId.Value);
}
