using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class WorkbenchBuildingData : BuildingData
{
    [JsonName("workbench")] public WorkbenchData? Workbench;
}
