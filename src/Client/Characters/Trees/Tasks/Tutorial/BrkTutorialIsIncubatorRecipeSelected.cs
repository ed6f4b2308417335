/*
 * Compares the incubator's selected recipe id with the wanted one. Another full-screen dialog, or
 * none, makes it false without a report.
 */
using Murvel.Client.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The incubator is open, with that egg chosen.</summary>
public sealed class BrkTutorialIsIncubatorRecipeSelected : BrkConditional
{
    public SharedString recipeId = new();

    protected override bool Holds() =>
        Context.GameManager.DialogsManager.GetFullscreenDialog() is IncubatorDialog incubator
            && incubator.GetSelectedRecipeId() == recipeId.Value;
}
