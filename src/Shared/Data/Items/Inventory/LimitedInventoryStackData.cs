using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A countable stack of like items.</summary>
[RecordKind("limited")]
public sealed class LimitedInventoryStackData : InventoryStackData
{
    [JsonName("amount")] public int Amount;
}
