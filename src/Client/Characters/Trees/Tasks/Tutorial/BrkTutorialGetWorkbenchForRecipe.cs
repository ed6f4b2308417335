/*
 * Goes from the item to its workbench type, and from that to a building at home.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the id of the workbench that makes it.</summary>
public sealed class BrkTutorialGetWorkbenchForRecipe : RecipeResultTask
{
    public SharedString workbenchId = new();

    protected override bool Try(InventoryStackDescription item, LocationBuildings home)
    {
        // Items without a workbench type and homes without such a workbench fail here, before
        // workbenchId is written, so it keeps its earlier value.
        if (item.ProducedAtWorkbenchType is not { } type || home.GetWorkbenchBuilding(type) is not { } workbench)
            return false;
        workbenchId.Value = workbench.Description.Id;
        return true;
    }
}
