namespace Murvel.Shared.Data;

public sealed class ShopV2RegularRepairDurabilityData : ShopV2RepairDurabilityData;
