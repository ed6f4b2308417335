/*
 * Keeps only the id of a map location when built. Each check turns it into a description through
 * the world's references, since the navigation map is asked by description and not by id.
 */
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player can teleport to a place of the map.</summary>
[TypeKey<IRequirement>("navigation_map_teleportation_unlocked")]
public sealed class NavigationMapTeleportationUnlockedRequirement(RawNode node) : Requirement(node)
{
    private readonly string _globalMapLocationId = node.GetId<GlobalMapLocationDescription>("global_map_location_id");

    public override bool Check(IEntity entity, World world) =>
        world.Player.NavigationMap.IsTeleportationUnlocked(world.References.GlobalMapLocations[_globalMapLocationId]);
}
