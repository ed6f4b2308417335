using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A decoration in which a pet lives for show.</summary>
[TypeKey<BuildingDescription>("pet_house")]
public sealed class PetHouseBuildingDescription(string id, RawNode node, References references)
    : DecorationBuildingDescription(id, node, references)
{
    public string DecorPetId { get; } = node.GetString("decor_pet_id");
}
