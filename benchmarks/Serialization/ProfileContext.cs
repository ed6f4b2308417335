using System.Text.Json.Serialization;
using Murvel.Shared.Data;
using Murvel.Shared.Data.Buildings;
using Murvel.Shared.Data.Characters;
using Murvel.Shared.Data.Clans;
using Murvel.Shared.Data.Codex;
using Murvel.Shared.Data.Crafting;
using Murvel.Shared.Data.GlobalMap;
using Murvel.Shared.Data.Inventory;
using Murvel.Shared.Data.Locations;
using Murvel.Shared.Data.Offers;
using Murvel.Shared.Data.Resources;
using Murvel.Shared.Data.Shop.Items;

namespace Murvel.Benchmarks.Serialization;

/// <summary>The metadata that System.Text.Json generates for the records of a profile.</summary>
[JsonSourceGenerationOptions(
    GenerationMode = JsonSourceGenerationMode.Metadata,
    IncludeFields = true,
    DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault)]
[JsonSerializable(typeof(ProfileData))]
[JsonSerializable(typeof(AbandonedCartContextOfferData))]
[JsonSerializable(typeof(BuildingCollectionStashRequestData))]
[JsonSerializable(typeof(BuildingData))]
[JsonSerializable(typeof(CharacterData))]
[JsonSerializable(typeof(ClanBuildingData))]
[JsonSerializable(typeof(ClanCandidateData))]
[JsonSerializable(typeof(ClanMemberData))]
[JsonSerializable(typeof(CollectionBuildingData))]
[JsonSerializable(typeof(ConstructionBuildingData))]
[JsonSerializable(typeof(ConsumableResourceData))]
[JsonSerializable(typeof(ContainerBuildingData))]
[JsonSerializable(typeof(DecorationWithStateBuildingData))]
[JsonSerializable(typeof(DefenderEquipStashRequestData))]
[JsonSerializable(typeof(DefenderFuelStashRequestData))]
[JsonSerializable(typeof(DragboxObjectData))]
[JsonSerializable(typeof(DurabilityInventoryStackData))]
[JsonSerializable(typeof(EventLatePhaseContextOfferData))]
[JsonSerializable(typeof(ExpiringResourceData))]
[JsonSerializable(typeof(FieldWorkbenchData))]
[JsonSerializable(typeof(FuelStashRequestData))]
[JsonSerializable(typeof(HardPointResourceData))]
[JsonSerializable(typeof(LandmarkObjectData))]
[JsonSerializable(typeof(LimitedInventoryStackData))]
[JsonSerializable(typeof(LimitedResourceData))]
[JsonSerializable(typeof(LootObjectData))]
[JsonSerializable(typeof(ModuleCollectionStashRequestData))]
[JsonSerializable(typeof(PetCodexRecordData))]
[JsonSerializable(typeof(PetContextOfferData))]
[JsonSerializable(typeof(PetFeederWorkbenchData))]
[JsonSerializable(typeof(RecoveryResourceData))]
[JsonSerializable(typeof(RecycleWorkbenchData))]
[JsonSerializable(typeof(RegularGlobalMapEventGroupData))]
[JsonSerializable(typeof(RepairWorkbenchData))]
[JsonSerializable(typeof(ResourceObjectData))]
[JsonSerializable(typeof(RewardBuildingBuildingData))]
[JsonSerializable(typeof(ShedWorkbenchData))]
[JsonSerializable(typeof(ShopV2BackpackItemData))]
[JsonSerializable(typeof(ShopV2BackpackRepairDurabilityData))]
[JsonSerializable(typeof(ShopV2BattlepassBuyLevelsData))]
[JsonSerializable(typeof(ShopV2BattlepassPremiumItemData))]
[JsonSerializable(typeof(ShopV2BuildingCollectionItemData))]
[JsonSerializable(typeof(ShopV2BuildingFurnitureItemData))]
[JsonSerializable(typeof(ShopV2CodexPetRankUpData))]
[JsonSerializable(typeof(ShopV2CoinItemData))]
[JsonSerializable(typeof(ShopV2FillFeederItemData))]
[JsonSerializable(typeof(ShopV2MasteryTokenItemData))]
[JsonSerializable(typeof(ShopV2MasteryTokenPackItemData))]
[JsonSerializable(typeof(ShopV2PetDnaItemData))]
[JsonSerializable(typeof(ShopV2PetItemData))]
[JsonSerializable(typeof(ShopV2PetLevelingData))]
[JsonSerializable(typeof(ShopV2PetUpgradeItemData))]
[JsonSerializable(typeof(ShopV2PetVaultSlotsItemData))]
[JsonSerializable(typeof(ShopV2RegularRepairDurabilityData))]
[JsonSerializable(typeof(ShopV2StackItemData))]
[JsonSerializable(typeof(ShopV2TeleportationUnlockItemData))]
[JsonSerializable(typeof(ShopV2VipItemData))]
[JsonSerializable(typeof(ShopV2WalletItemData))]
[JsonSerializable(typeof(StaticResourceData))]
[JsonSerializable(typeof(StatsContextOfferData))]
[JsonSerializable(typeof(TarContextOfferData))]
[JsonSerializable(typeof(WarehouseBuildingData))]
[JsonSerializable(typeof(WorkbenchBuildingData))]
internal sealed partial class ProfileContext : JsonSerializerContext;
