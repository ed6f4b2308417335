/*
 * Shares its fields with the backpack repair; only the record kind differs.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("regular_repair_durability")]
public sealed class ShopV2RegularRepairDurabilityData : ShopV2RepairDurabilityData;
