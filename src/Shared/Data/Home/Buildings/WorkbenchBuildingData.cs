/*
 * Registers one building record for workbenches, incubators and feeders, with the bench's own
 * state nested inside.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("workbench", "workbench", "incubator", "feeder")]
public sealed class WorkbenchBuildingData : BuildingData
{
    /// <summary>
    /// Null until a record is assigned; its actual type can be a subclass such as
    /// PetFeederWorkbenchData.
    /// </summary>
    [JsonName("workbench")] public WorkbenchData? Workbench;
}
