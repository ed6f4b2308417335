/*
 * Links a teleport building to its entrance on the navigation map.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A building to which the player can travel from afar.</summary>
[TypeKey<BuildingDescription>("teleport")]
public sealed class TeleportBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references)
{
    /// <summary>
    /// Looked up during construction, by the id inside the nested "teleport" node.
    /// </summary>
    public NavigationMapEntranceDescription Entrance { get; } =
        references.NavigationMapEntrances[node.GetNode("teleport").GetString("entrance_id")];
}
