/*
 * Reads the list of building ids from the node's building_upgrade section; the model matches the
 * id of an upgraded building against it.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The buildings whose upgrade brings an offer.</summary>
[TypeKey<ContextOfferDescription>("building_upgrade_offer")]
public sealed class BuildingUpgradeContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    public IReadOnlyList<string> BuildingIds { get; } = node.GetNode("building_upgrade").GetIds<BuildingDescription>("building_ids");
}
