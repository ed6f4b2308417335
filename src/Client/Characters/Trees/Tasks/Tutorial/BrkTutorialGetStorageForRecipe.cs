using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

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
