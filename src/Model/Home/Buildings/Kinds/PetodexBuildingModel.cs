using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A stand for the codex and the player's achievements.</summary>
[TypeKey<BuildingModel>("petodex")]
public sealed class PetodexBuildingModel(PetodexBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new PetodexBuildingDescription Description { get; } = description;
}
