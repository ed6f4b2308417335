/*
 * Holds only while the fullscreen dialog is an IncubatorDialog whose selected recipe id equals
 * recipeId; another dialog, or none, gives false.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Tutorial;

/// <summary>The incubator is open, with that egg chosen.</summary>
public sealed class BrkTutorialIsIncubatorRecipeSelected : BrkConditional
{
    public SharedString recipeId = new();

    protected override bool Holds() =>
        Context.GameManager.DialogsManager.GetFullscreenDialog() is IncubatorDialog incubator
            && incubator.GetSelectedRecipeId() == recipeId.Value;
}
