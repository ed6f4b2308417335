/*
 * Binds the "pet_house" key to a decoration model, whose narrower Description lets callers reach
 * DecorPetId without a cast.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A decoration in which a pet lives for show.</summary>
[TypeKey<BuildingModel>("pet_house")]
public sealed class PetHouseBuildingModel(PetHouseBuildingDescription description, string instanceId, BuildingData data, World world)
    : DecorationBuildingModel(description, instanceId, data, world)
{
    public new PetHouseBuildingDescription Description { get; } = description;
}
