using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Looks at home for a building that has to do with what a recipe makes.</summary>
public abstract class RecipeResultTask : InstantAction
{
    public SharedString recipeId = new();

    protected sealed override bool Try() =>
        Context.References.Recipes.Find(recipeId) is { } recipe && Context.World.GlobalMap.GetHomeLocation() is { } home
        && Try(Context.References.InventoryStacks[recipe.ResultId], home.Buildings);

    protected abstract bool Try(InventoryStackDescription item, LocationBuildings home);
}
