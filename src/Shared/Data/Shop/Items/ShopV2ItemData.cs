using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>One thing that a pack gives.</summary>
[JsonInclude("regular_repair_durability", typeof(ShopV2RegularRepairDurabilityData))]
[JsonInclude("backpack_repair_durability", typeof(ShopV2BackpackRepairDurabilityData))]
[JsonInclude("wallet", typeof(ShopV2WalletItemData))]
[JsonInclude("vip", typeof(ShopV2VipItemData))]
[JsonInclude("teleportation_unlock", typeof(ShopV2TeleportationUnlockItemData))]
[JsonInclude("stack", typeof(ShopV2StackItemData))]
[JsonInclude("pet_vault_slots", typeof(ShopV2PetVaultSlotsItemData))]
[JsonInclude("pet_upgrade", typeof(ShopV2PetUpgradeItemData))]
[JsonInclude("pet_leveling", typeof(ShopV2PetLevelingData))]
[JsonInclude("pet", typeof(ShopV2PetItemData))]
[JsonInclude("pet_dna", typeof(ShopV2PetDnaItemData))]
[JsonInclude("mastery_token_pack", typeof(ShopV2MasteryTokenPackItemData))]
[JsonInclude("mastery_token", typeof(ShopV2MasteryTokenItemData))]
[JsonInclude("fill_feeder", typeof(ShopV2FillFeederItemData))]
[JsonInclude("coin", typeof(ShopV2CoinItemData))]
[JsonInclude("codex_pet_rank_up", typeof(ShopV2CodexPetRankUpData))]
[JsonInclude("building_furniture", typeof(ShopV2BuildingFurnitureItemData))]
[JsonInclude("building_collection", typeof(ShopV2BuildingCollectionItemData))]
[JsonInclude("battlepass_premium", typeof(ShopV2BattlepassPremiumItemData))]
[JsonInclude("battlepass_buy_levels", typeof(ShopV2BattlepassBuyLevelsData))]
[JsonInclude("backpack_item", typeof(ShopV2BackpackItemData))]
public class ShopV2ItemData
{
    [JsonName("is_bonus")] public bool IsBonus;

    /// <summary>A <see cref="ShowV2ItemAppearanceType"/>.</summary>
    [JsonName("appearance_type")] public int AppearanceType;

    [JsonName("sender")] public string? Sender;
    [JsonName("receiver")] public string? Receiver;
    [JsonName("tracking_coin_id")] public string? TrackingCoinId;
}
