namespace Murvel.Shared.Data.Shop.Items;

public sealed class ShopV2RegularRepairDurabilityData : ShopV2RepairDurabilityData;
