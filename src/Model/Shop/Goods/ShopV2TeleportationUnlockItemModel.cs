/*
 * Unlocks teleportation for one location on the player's navigation map. ValidateAndBuild resolves
 * the location first, so Apply needs no lookup of its own.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Opens the teleport of a location.</summary>
public sealed class ShopV2TeleportationUnlockItemModel(
    ShopV2TeleportationUnlockItemData data, GlobalMapLocationDescription location, World world)
    : ShopV2ItemModel(data, world)
{
    /// <summary>
    /// An unknown id is logged, and null is returned in place of an item.
    /// </summary>
    public static ShopV2TeleportationUnlockItemModel? ValidateAndBuild(ShopV2TeleportationUnlockItemData data, World world) =>
        world.References.GlobalMapLocations.FindOrLog(
            data.GlobalMapLocationId, $"ShopV2TeleportationUnlockItemModel: Location not found: [{data.GlobalMapLocationId}]")
                is { } location
            ? new(data, location, world)
            : null;

    public override void Apply(ShopV2PackDescription? pack) => World.Player.NavigationMap.SetTeleportationUnlocked(location);
}
