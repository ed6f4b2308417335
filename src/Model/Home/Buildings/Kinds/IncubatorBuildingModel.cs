/*
 * Binds the "incubator" key to a workbench model and adds only a narrower Description to what
 * WorkbenchBuildingModel does.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A building that hatches eggs.</summary>
[TypeKey<BuildingModel>("incubator")]
public sealed class IncubatorBuildingModel(
    IncubatorBuildingDescription description, string instanceId, WorkbenchBuildingData data, World world)
    : WorkbenchBuildingModel(description, instanceId, data, world)
{
    /// <summary>
    /// Hides the inherited property, which spares callers a cast.
    /// </summary>
    public new IncubatorBuildingDescription Description { get; } = description;
}
