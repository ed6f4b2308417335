using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Retired: old trees still load, but it only fails.</summary>
public sealed class BrkTutorialGetStorageQuestTargetRecipe : InstantAction
{
    public SharedString questId = new();
    public SharedString recipeId = new();

    protected override bool Try() => false;
}
