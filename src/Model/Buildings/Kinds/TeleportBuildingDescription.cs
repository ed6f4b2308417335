namespace Murvel.Model.Buildings.Kinds;

/// <summary>A building to which the player can travel from afar.</summary>
[TypeKey<BuildingDescription>("teleport")]
public sealed class TeleportBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references)
{
    public NavigationMapEntranceDescription Entrance { get; } =
        references.NavigationMapEntrances[node.GetNode("teleport").GetString("entrance_id")];
}
