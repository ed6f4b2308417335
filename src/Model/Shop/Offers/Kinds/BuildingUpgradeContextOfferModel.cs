/*
 * Passes when the given building id is in the description's list, so an empty list lets no upgrade
 * through.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when a building at home is upgraded.</summary>
[TypeKey<ContextOfferModel>("building_upgrade_offer")]
public sealed class BuildingUpgradeContextOfferModel(
    BuildingUpgradeContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    public bool Check(string buildingId) => description.BuildingIds.Contains(buildingId);
}
