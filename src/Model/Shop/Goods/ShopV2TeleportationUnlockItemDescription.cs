/*
 * Reads a "teleportation_unlock" node, resolving the location by id at construction, so the
 * locations must be in the references first. ToData passes on the id, which
 * ShopV2TeleportationUnlockItemModel resolves again.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The teleport of a location.</summary>
[TypeKey<ShopV2ItemDescription>("teleportation_unlock")]
public sealed class ShopV2TeleportationUnlockItemDescription(RawNode node, References references) : ShopV2ItemDescription(node, references)
{
    public GlobalMapLocationDescription GlobalMapLocation { get; } =
        references.GlobalMapLocations[node.GetString("global_map_location_id")];

    public override ShopV2ItemData ToData() =>
        InitData(new ShopV2TeleportationUnlockItemData { GlobalMapLocationId = GlobalMapLocation.Id });
}
