namespace Murvel.Shared.Data;

public sealed class ShopV2BackpackRepairDurabilityData : ShopV2RepairDurabilityData;
