/*
 * Registers the "spawn_point" building type and adds to the base only a Description of the
 * narrower type, so callers need no cast.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A bed, at which the player wakes up.</summary>
[TypeKey<BuildingModel>("spawn_point")]
public sealed class SpawnPointBuildingModel(SpawnPointBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new SpawnPointBuildingDescription Description { get; } = description;
}
