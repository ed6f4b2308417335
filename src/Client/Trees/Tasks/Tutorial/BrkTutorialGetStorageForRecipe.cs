using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Tutorial;

/// <summary>Stores the id of the storage that takes it, or null.</summary>
public sealed class BrkTutorialGetStorageForRecipe : RecipeResultTask
{
    public SharedString storageId = new();

    protected override bool Try(InventoryStackDescription item, LocationBuildings home)
    {
        storageId.Value = home.GetStorageForStack(item)?.Description.Id;
        return true;
    }
}
