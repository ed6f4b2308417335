/*
 * Reads the state of a workbench building into six outputs, which are written in one go once the
 * building is known to be a workbench.
 */
using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores what a workbench does.</summary>
public sealed class BrkGetWorkbenchCraftInfo : BuildingAttempt
{
    public SharedBool isBroken = new();
    public SharedBool isUnderConstruction = new();
    public SharedBool isManualCraft = new();
    public SharedBool isProducing = new();
    public SharedString currentCraftRecipe = new();
    /// <summary>
    /// Empty rather than null when the workbench has no work task.
    /// </summary>
    public SharedString craftWorkTaskId = new();

    protected override bool Try(BuildingModel model)
    {
        // Other kinds of building fail here, and the outputs keep their earlier values.
        if (model is not WorkbenchBuildingModel { Workbench: var workbench })
            return false;
        (isBroken.Value, isUnderConstruction.Value) = (model.IsBroken, model.IsUnderConstruction());
        (isManualCraft.Value, isProducing.Value) = (workbench.Description.ManualCraft, workbench.IsProducing());
        (currentCraftRecipe.Value, craftWorkTaskId.Value) = (workbench.GetFirstItemRecipeId(), workbench.Description.WorkTask?.Id ?? "");
        return true;
    }
}
