/*
 * The type of a record decides which model is built, and the models are what the shop shows and
 * applies. Kinds that depend on design data are resolved here or in their own ValidateAndBuild,
 * and give null if that fails; the list overload drops those nulls and keeps the order of the
 * rest. That order matters to building purchases, whose materials must come before the building.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>Builds the models of a pack's or a purchase's item records.</summary>
public static class ShopV2ItemModelFactory
{
    /// <summary>Leaves out the records that no longer fit the design data.</summary>
    public static List<ShopV2ItemModel> ValidateAndBuild(IEnumerable<ShopV2ItemData> items, World world) =>
        [.. items.Select(item => ValidateAndBuild(item, world)).OfType<ShopV2ItemModel>()];

    /// <summary>
    /// A null record, or a type without an arm, gives null without a log entry. So does a pet
    /// upgrade with no instance id, as its arm doesn't match and it falls to the last one. Some
    /// kinds, such as the two for buildings, are built unchecked, and look for their target only
    /// when they are used. A new record type needs an arm here, or its goods are left out.
    /// </summary>
    public static ShopV2ItemModel? ValidateAndBuild(ShopV2ItemData? itemData, World world) => itemData switch
    {
        ShopV2StackItemData data => FindItem(data.StackId, world) is { } item ? new ShopV2StackItemModel(data, item, world) : null,
        ShopV2BackpackItemData data => FindItem(data.StackId, world) is { } item ? new ShopV2BackpackItemModel(data, item, world) : null,
        ShopV2CoinItemData data => ShopV2CoinItemModel.ValidateAndBuild(data, world),
        ShopV2WalletItemData data => ShopV2WalletItemModel.ValidateAndBuild(data, world),
        ShopV2VipItemData data => ShopV2VipItemModel.ValidateAndBuild(data, world),
        ShopV2PetItemData data => ShopV2PetItemModel.ValidateAndBuild(data, world),
        ShopV2PetDnaItemData data => ShopV2PetDnaItemModel.ValidateAndBuild(data, world),
        ShopV2CodexPetRankUpData data => ShopV2CodexPetRankUpItemModel.ValidateAndBuild(data, world),
        ShopV2PetLevelingData data => new ShopV2PetLevelingItemModel(data, world),
        ShopV2PetUpgradeItemData { PetInstanceId.Length: > 0 } data => new ShopV2PetUpgradeItemModel(data, world),
        ShopV2PetVaultSlotsItemData data => new ShopV2PetVaultSlotsItemModel(data, world),
        ShopV2BattlepassBuyLevelsData data => ShopV2BattlepassBuyLevelsModel.ValidateAndBuild(data, world),
        ShopV2BattlepassPremiumItemData data => ShopV2BattlepassPremiumItemModel.ValidateAndBuild(data, world),
        ShopV2BuildingFurnitureItemData data => new ShopV2BuildingItemModel(data, world),
        ShopV2BuildingCollectionItemData data => new ShopV2BuildingCollectionItemModel(data, world),
        ShopV2RegularRepairDurabilityData data =>
            FindWornItem(data, world) is { } item ? new ShopV2RegularRepairDurabilityItemModel(data, item, world) : null,
        ShopV2BackpackRepairDurabilityData data =>
            FindWornItem(data, world) is { } item ? new ShopV2BackpackRepairDurabilityItemModel(data, item, world) : null,
        ShopV2FillFeederItemData data => ShopV2FillFeederItemModel.ValidateAndBuild(data, world),
        ShopV2TeleportationUnlockItemData data => ShopV2TeleportationUnlockItemModel.ValidateAndBuild(data, world),
        ShopV2MasteryTokenItemData data => ShopV2MasteryTokenItemModel.ValidateAndBuild(data, world),
        ShopV2MasteryTokenPackItemData data => ShopV2MasteryTokenPackItemModel.ValidateAndBuild(data, world),
        _ => null,
    };

    /// <summary>The record of an id; without one, null and an error in the log.</summary>
    internal static T? FindOrLog<T>(this Descriptions<T> table, string? id, string error) where T : class
    {
        // A null id is looked up as empty text, so the lookup gets a key that isn't null.
        if (table.TryGetValue(id ?? "", out var record))
            return record;
        GameLog.Error(error);
        return null;
    }

    /// <summary>
    /// An empty id gives null quietly; only an id that isn't in the design data is logged.
    /// </summary>
    private static InventoryStackDescription? FindItem(string? stackId, World world) =>
        string.IsNullOrEmpty(stackId) ? null : world.References.InventoryStacks.FindOrLog(stackId, $"Missing stack {stackId} for intent");

    private static InventoryStackDescription? FindWornItem(ShopV2RepairDurabilityData data, World world)
    {
        // FindItem says nothing about an empty id, so it is logged here; the call below then
        // returns null without a second entry.
        if (string.IsNullOrEmpty(data.ItemStack.Id))
            GameLog.Error("Missing backpack stack data for intent");
        return FindItem(data.ItemStack.Id, world);
    }
}
