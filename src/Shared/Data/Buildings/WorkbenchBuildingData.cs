/*
 * Adds a workbench to BuildingData, which stays null until one is set.
 */
using Murvel.Shared.Data.Crafting;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Buildings;

public sealed class WorkbenchBuildingData : BuildingData
{
    [JsonName("workbench")] public WorkbenchData? Workbench;
}
