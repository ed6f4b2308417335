/*
 * Generate passes the id from the data to GetHqTier or, when that is empty, the clan's own
 * location.
 */
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The tier of a clan base's headquarters, or 0. Generating it may load the base's location.</summary>
[TypeKey<IAmount>("clanbase_tier_amount")]
public sealed class ClanbaseTierAmount(RawNode node) : Amount(node)
{
    private readonly string _clanbaseId = node.GetId<GlobalMapLocationDescription>("clanbase_id");

    /// <summary>
    /// The presence check comes first, so a location that isn't on the map gives 0 without being
    /// loaded or generated. A base without an "hq" building gives 0 too.
    /// </summary>
    public static int GetHqTier(string locationId, World world) => world.GlobalMap.IsLocationPresent(locationId)
        ? world.GlobalMap.ReloadOrGenerateLocation(locationId, level: 0).Buildings.GetBuildingBySubType("hq")?.Description.Tier ?? 0
        : 0;

    public override double Generate(IEntity entity, World world) =>
        GetHqTier(_clanbaseId.Length > 0 ? _clanbaseId : world.GlobalMapMovement.ClanLocationId, world);
}
