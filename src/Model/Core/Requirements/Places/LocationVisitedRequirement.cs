/*
 * Passes the configured location id to the player's record of visited locations at each check. The
 * entity is ignored, so any may be passed.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player has been to a location.</summary>
[TypeKey<IRequirement>("location_visited")]
public sealed class LocationVisitedRequirement(RawNode node) : Requirement(node)
{
    private readonly string _locationId = node.GetString("location_id");

    public override bool Check(IEntity entity, World world) => world.Player.VisitedLocations.IsLocationVisited(_locationId);
}
