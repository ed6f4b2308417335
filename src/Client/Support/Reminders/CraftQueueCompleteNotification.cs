/*
 * Gives the base class the time until a workbench's queue is finished, while FilterBuilding
 * decides which workbenches count.
 */
using Murvel.Client.Core;
using Murvel.Model.Home;
using Murvel.Shared.Formulas;

namespace Murvel.Client.Support;

/// <summary>A workbench has nothing left to do.</summary>
public class CraftQueueCompleteNotification(string id, GameManager manager, string titleKey, string textKey)
    : BuildingNotification(id, manager, titleKey, textKey)
{
    protected virtual bool FilterBuilding(BaseWorkbench workbench) => workbench.ShowPushNotifications;

    /// <summary>
    /// Null for other buildings, for workbenches filtered out and for queues with under an hour
    /// left, so a short queue does not hide a longer one.
    /// </summary>
    protected sealed override double? GetTimeLeft(BuildingModel building) =>
        building is WorkbenchBuildingModel { Workbench: var workbench } && FilterBuilding(workbench)
        && workbench.GetTimeToFinishCraftQueue() is var time && time >= HourThreshold ? time : null;
}
