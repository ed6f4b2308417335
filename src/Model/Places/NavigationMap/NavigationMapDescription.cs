using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The settings of the map through which the player travels.</summary>
public sealed class NavigationMapDescription(RawNode node, References references)
{
    /// <summary>The id of both the map location and its first level.</summary>
    public string HomeLocationId { get; } = node.GetId<GlobalMapLocationDescription>("home_location_id");

    public NavigationMapRouteDescription TutorialSpawnRoute { get; } = references.NavigationMapRoutes[node.GetString("tutorial_route_id")];

    public NavigationMapRouteDescription DeathSpawnRoute { get; } = references.NavigationMapRoutes[node.GetString("death_route_id")];

    public NavigationMapRouteDescription LoadGameSpawnRoute { get; } = references.NavigationMapRoutes[node.GetString("load_game_route_id")];

    public NavigationMapEntranceDescription NexusHomeEntrance { get; } =
        references.NavigationMapEntrances[node.GetNode("nexus_home").GetString("entrance_id")];

    public NavigationMapAdsTeleportDescription AdsTeleport { get; } = new(node.GetNode("ads_teleport"));

    public NavigationMapFogOfWarDescription FogOfWar { get; } = new(node.GetNode("fog_of_war"));

    /// <summary>The map offers teleports only once the player has unlocked one.</summary>
    public bool AccessRequiresAnyUnlockedTeleportEntrance { get; } = node.GetBool("access_requires_any_unlocked_teleport_entrance");
}
