/*
 * Writes the two flags for any building, but the remaining time and the work task id only while it
 * is under construction.
 */
using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores how a building's construction stands, and fails if it is finished.</summary>
public sealed class BrkGetBuildingConstructionInfo : BuildingAttempt
{
    public SharedBool isBroken = new();
    public SharedFloat time = new();
    public SharedBool isManualConstruction = new();
    /// <summary>
    /// Null when the construction has no work task.
    /// </summary>
    public SharedString constructWorkTaskId = new();

    protected override bool Try(BuildingModel model)
    {
        var construction = model.Description.Construction;
        (isBroken.Value, isManualConstruction.Value) = (model.IsBroken, construction?.ManualConstruction == true);
        // On this failure time and constructWorkTaskId keep their earlier values, though both
        // flags are already new.
        if (!model.IsUnderConstruction())
            return false;
        (time.Value, constructWorkTaskId.Value) = ((float)model.GetConstructionRemainingTime(), construction?.WorkTask?.Id);
        return true;
    }
}
