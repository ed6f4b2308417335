namespace Murvel.Shared.Data.Shop.Items;

public sealed class ShopV2BackpackRepairDurabilityData : ShopV2RepairDurabilityData;
