using Murvel.Client.Home;
using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Asks about the craft window, and fails while that has never been opened.</summary>
public abstract class CraftWindowCondition : BrkConditional
{
    protected sealed override bool Holds() => Context.GameManager.DialogsManager.Find<CraftDialog>() is { } window && Holds(window);

    protected abstract bool Holds(CraftDialog window);
}

/// <summary>This recipe is selected.</summary>
public sealed class BrkTutorialIsCurrentRecipe : CraftWindowCondition
{
    public SharedString recipeId = new();

    protected override bool Holds(CraftDialog window) => window.GetCurrentRecipeId() == recipeId.Value;
}

/// <summary>The window shows this workbench; for an empty id, none.</summary>
public sealed class BrkTutorialIsCurrentWorkbench : BrkConditional
{
    public SharedString workbenchId = new();

    protected override bool Holds() =>
        (Context.GameManager.DialogsManager.Find<CraftDialog>()?.GetCurrentWorkbench()?.Description.Id ?? "") == workbenchId.Text();
}

/// <summary>The window's workbench has an order in hand.</summary>
public sealed class BrkTutorialIsCurrentWorkbenchProducing : CraftWindowCondition
{
    protected override bool Holds(CraftDialog window) => window.GetCurrentWorkbench()?.Workbench.IsProducing() == true;
}

/// <summary>Something finished waits in the window's workbench.</summary>
public sealed class BrkTutorialHasCurrentWorkbenchOutput : CraftWindowCondition
{
    protected override bool Holds(CraftDialog window) => window.GetCurrentWorkbench()?.Workbench.HasOutput() == true;
}

/// <summary>The window's workbench can make this.</summary>
public sealed class BrkTutorialCheckRecipeInCurrentWorkbench : BrkConditional
{
    public SharedString recipeId = new();

    private WorkbenchBuildingModel? Current => Context.GameManager.DialogsManager.Find<CraftDialog>()?.GetCurrentWorkbench();

    protected override bool Holds() => Context.References.Recipes.Find(recipeId) is { } recipe
        ? Current?.Workbench.Description.RecipeIds.Contains(recipe.Id) == true
        : this.Reject($"BehaviorDesigner: BrkTutorialCheckRecipeInCurrentWorkbench invalid recipe id '{recipeId.Value}' not exists.");
}
