using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A tool, weapon or piece of armour that wears down.</summary>
[RecordKind("durability")]
public sealed class DurabilityInventoryStackData : InventoryStackData
{
    [JsonName("instance_id")] public int InstanceId;

    /// <summary>Share of the item's maximum: 1 is new.</summary>
    [JsonName("durability")] public double Durability;

    [JsonName("corruption")] public double Corruption;
}
