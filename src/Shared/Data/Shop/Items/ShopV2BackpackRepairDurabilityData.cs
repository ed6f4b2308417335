/*
 * Adds no fields to the repair record; only the kind "backpack_repair_durability" sets it apart.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("backpack_repair_durability")]
public sealed class ShopV2BackpackRepairDurabilityData : ShopV2RepairDurabilityData;
