namespace Murvel.Model.Buildings.Kinds;

/// <summary>A decoration in which a pet lives for show.</summary>
[TypeKey<BuildingDescription>("pet_house")]
public sealed class PetHouseBuildingDescription(string id, RawNode node, References references)
    : DecorationBuildingDescription(id, node, references)
{
    public string DecorPetId { get; } = node.GetString("decor_pet_id");
}
